Pod::Spec.new do |s|
  s.name = 'OlderKeyStore'
  s.version = '1.0.0'
  s.summary = 'Reads the keys that an earlier version of Verdane kept'
  s.homepage = 'https://verdane.example'
  s.license = 'Proprietary'
  s.author = 'Verdane'
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '*.swift'
end
