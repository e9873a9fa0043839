
extension AppDelegate {
    /// The application's data hold the mobile key's seed, which belongs to this one device.
    func keepDataOutOfBackups() {
        var values = URLResourceValues()
        values.isExcludedFromBackup = true
        for folder in ["Documents", "Library/WebKit"] {
            var url = URL(fileURLWithPath: NSHomeDirectory()).appendingPathComponent(folder)
            try? FileManager.default.createDirectory(at: url, withIntermediateDirectories: true)
            try? url.setResourceValues(values)
        }
    }

    /// The bank's answers would stay on the disk, and those in memory would answer the next customer.
    func cacheNoRequests() {
        URLCache.shared.removeAllCachedResponses()
        URLCache.shared.diskCapacity = 0
        URLCache.shared.memoryCapacity = 0
    }

    // The push plug-in learns of these only through the notification centre.

    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }

    func application(
        _ application: UIApplication,
        didReceiveRemoteNotification userInfo: [AnyHashable: Any],
        fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
    ) {
        NotificationCenter.default.post(name: Notification.Name("didReceiveRemoteNotification"), object: completionHandler, userInfo: userInfo)
    }
}
