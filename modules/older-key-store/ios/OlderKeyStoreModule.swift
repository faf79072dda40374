import ExpoModulesCore
import Security

/// The keychain service under which the earlier version kept its keys.
private let service = "older-key-store"

private func findItem(_ name: String) -> [CFString: Any] {
  return [kSecClass: kSecClassGenericPassword, kSecAttrService: service, kSecAttrAccount: name]
}

internal final class KeychainException: GenericException<OSStatus> {
  override var reason: String {
    "The keychain answered with status \(param)"
  }
}

public final class OlderKeyStoreModule: Module {
  public func definition() -> ModuleDefinition {
    Name("OlderKeyStore")

    AsyncFunction("getItem") { (name: String) -> String? in
      var query = findItem(name)
      query[kSecReturnData] = true
      var item: CFTypeRef?
      let status = SecItemCopyMatching(query as CFDictionary, &item)
      if status == errSecItemNotFound {
        return nil
      }
      guard status == errSecSuccess, let data = item as? Data else {
        throw KeychainException(status)
      }
      return String(data: data, encoding: .utf8)
    }

    AsyncFunction("removeItem") { (name: String) in
      let status = SecItemDelete(findItem(name) as CFDictionary)
      if status != errSecSuccess && status != errSecItemNotFound {
        throw KeychainException(status)
      }
    }
  }
}
