namespace SDK.Firebase;

public static class FirebaseLoginManager
{
    public static IFirebaseLoginImpl Instance { get; set; } = new DefaultFirebaseLoginImpl();

    /// <summary>Otherwise the game offers no sign-in.</summary>
    public static bool IsAvailable => Instance is not DefaultFirebaseLoginImpl;

    /// <summary>For the program, before the game starts. Only the built-in server knows the practice account.</summary>
    public static void OfferPracticeAccount(bool isOffered) =>
        Instance = isOffered ? new PracticeAccount() : new DefaultFirebaseLoginImpl();
}
