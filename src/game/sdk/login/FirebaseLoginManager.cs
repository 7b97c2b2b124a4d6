namespace SDK.Firebase;

public static class FirebaseLoginManager
{
    public static IFirebaseLoginImpl Instance { get; set; } = new DefaultFirebaseLoginImpl();
}
