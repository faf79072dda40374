package com.verdane.apkinstall

import android.content.Context
import android.content.Intent
import android.content.pm.PackageInfo
import android.content.pm.PackageManager
import android.net.Uri
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.security.MessageDigest

class UnreadablePackageException : CodedException("Android can't read the package, or its signature is wrong")

/**
 * Reads packages as the system does, and hands them to its installer. Asked for signatures, Android checks them over
 * the whole file. `GET_SIGNING_CERTIFICATES` would be newer, but Android 7 and 8 lack it.
 */
@Suppress("DEPRECATION")
class ApkInstallModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("ApkInstall")

    AsyncFunction("readRunningApp") {
      describe(context.packageManager.getPackageInfo(context.packageName, PackageManager.GET_SIGNATURES))
    }

    AsyncFunction("readPackage") { fileUri: String ->
      val path = Uri.parse(fileUri).path.orEmpty()
      val info = context.packageManager.getPackageArchiveInfo(path, PackageManager.GET_SIGNATURES)
      describe(info ?: throw UnreadablePackageException())
    }

    AsyncFunction("installApk") { contentUri: String ->
      val intent = Intent(Intent.ACTION_VIEW)
        .setDataAndType(Uri.parse(contentUri), "application/vnd.android.package-archive")
        .addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION or Intent.FLAG_ACTIVITY_NEW_TASK)
      context.startActivity(intent)
    }
  }

  private fun describe(info: PackageInfo): Map<String, Any> {
    val signatures = info.signatures.orEmpty()
    if (signatures.isEmpty()) throw UnreadablePackageException()
    return mapOf(
      "packageName" to info.packageName,
      "version" to info.versionName.orEmpty(),
      "certificates" to signatures.map { sha256(it.toByteArray()) }.sorted()
    )
  }

  private fun sha256(bytes: ByteArray): String =
    MessageDigest.getInstance("SHA-256").digest(bytes).joinToString("") { "%02x".format(it) }
}
