package com.verdane.olderkeystore

import android.content.Context
import android.content.SharedPreferences
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The preferences file in which the earlier version kept its keys. */
private const val FILE = "older-key-store"

class KeyNotErasedException : CodedException("Android couldn't erase the key")

class OlderKeyStoreModule : Module() {
  private val items: SharedPreferences
    get() = (appContext.reactContext ?: throw Exceptions.ReactContextLost())
      .getSharedPreferences(FILE, Context.MODE_PRIVATE)

  override fun definition() = ModuleDefinition {
    Name("OlderKeyStore")

    AsyncFunction("getItem") { name: String ->
      items.getString(name, null)
    }

    AsyncFunction("removeItem") { name: String ->
      if (!items.edit().remove(name).commit()) throw KeyNotErasedException()
    }
  }
}
