import ExpoModulesCore

/**
 An iPhone halts an app as soon as the member leaves it, and answers that are on their way are lost. With that to the
 renewal of tokens the sign-in would be lost too, so the app asks for the half minute that it can have.
 */
public class LastRequests: ExpoAppDelegateSubscriber {
  private var task = UIBackgroundTaskIdentifier.invalid

  public func applicationDidEnterBackground(_ application: UIApplication) {
    task = application.beginBackgroundTask { self.end(application) }
  }

  public func applicationWillEnterForeground(_ application: UIApplication) {
    end(application)
  }

  private func end(_ application: UIApplication) {
    guard task != .invalid else { return }
    application.endBackgroundTask(task)
    task = .invalid
  }
}
