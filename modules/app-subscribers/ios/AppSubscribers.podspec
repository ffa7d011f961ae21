Pod::Spec.new do |s|
  s.name = 'AppSubscribers'
  s.version = '1.0.0'
  s.summary = 'What the app does when iOS starts it, or the member leaves it'
  s.author = ''
  s.homepage = 'https://docs.expo.dev/modules/appdelegate-subscribers/'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.source_files = '*.swift'
end
