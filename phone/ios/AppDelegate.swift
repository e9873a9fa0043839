
extension AppDelegate {
    /// No backups: the data contain the mobile key's seed, which must stay on this device.
    func keepDataOutOfBackups() {
        var values = URLResourceValues()
        values.isExcludedFromBackup = true
        for folder in ["Documents", "Library/WebKit"] {
            var url = URL(fileURLWithPath: NSHomeDirectory()).appendingPathComponent(folder)
            try? FileManager.default.createDirectory(at: url, withIntermediateDirectories: true)
            try? url.setResourceValues(values)
        }
    }

    /// No cache: the bank's answers would stay on the disk, and the next customer could get them from the memory.
    func cacheNoRequests() {
        URLCache.shared.removeAllCachedResponses()
        URLCache.shared.diskCapacity = 0
        URLCache.shared.memoryCapacity = 0
    }

    // The push plug-in gets these calls only through the notification centre.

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
