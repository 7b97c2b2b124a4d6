/*
 * Holds the sign-in implementation in use and chooses it by whether the bridge knows the Android
 * class.
 */
using SDK.Firebase.Impl;

namespace SDK.Firebase;

public static class FirebaseLoginManager
{
    /// <summary>
    /// Subscribe after Create: it puts a new object here, and handlers on the old one stay behind.
    /// </summary>
    public static IFirebaseLoginImpl Instance { get; private set; } = new DefaultFirebaseLoginImpl();

    /// <summary>Otherwise the game offers no sign-in.</summary>
    public static bool IsAvailable => Instance is not DefaultFirebaseLoginImpl;

    public static IFirebaseLoginImpl Create()
    {
        Instance = Host.Bridge.Knows(AndroidFirebaseLoginImpl.Class)
            ? new AndroidFirebaseLoginImpl()
            : new DefaultFirebaseLoginImpl();
        Instance.Init();
        return Instance;
    }
}
