Pod::Spec.new do |s|
  s.name           = 'AppCore'
  s.version        = '1.0.0'
  s.summary        = 'What the app asks its own native side'
  s.license        = 'UNLICENSED'
  s.author         = 'Plio'
  s.homepage       = 'https://app.plio.invalid'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  # Without a version, because react-native-webrtc sets it.
  s.dependency 'JitsiWebRTC'

  s.source_files = '**/*.swift'
end
