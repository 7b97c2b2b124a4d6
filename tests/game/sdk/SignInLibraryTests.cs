/*
 * Drives the Firebase sign-in calls through a scripted platform bridge. Each test starts the
 * program with Begin, subscribes through Listen and then reads _answers, which gathers what
 * OnSignInFinish reports. Listen has to come before the sign-in call, because only a handler
 * already added sees the answer.
 */
using OrvoGame.Tests.Shell;
using SDK.Firebase;
using static SDK.Firebase.Impl.AndroidFirebaseLoginImpl;

namespace OrvoGame.Tests.Sdk;

public sealed class SignInLibraryTests : ShellTest
{
    private readonly List<FirebaseLoginUser?> _answers = [];

    [Fact]
    public void WithoutALibraryNothingIsOfferedAndAnAttemptFails()
    {
        Begin();
        var signIn = Listen();
        signIn.AppleSignIn();
        Assert.False(FirebaseLoginManager.IsAvailable || signIn.IsAppleSignInAvailable() || signIn.IsSignIn());
        Assert.Null(Assert.Single(_answers));
    }

    /// <summary>
    /// Only the member named by way is scripted to reply, so one of the five calls below yields an
    /// answer. ToString joins uid, display name and photo with underscores: without a photo that is
    /// ann_Ann_. A null user gives a null answer.
    /// </summary>
    [Theory]
    [InlineData("googleSignIn", "ann", "link", "ann_Ann_link")]
    [InlineData("facebookSignIn", "ann", null, "ann_Ann_")]
    [InlineData("linkGoogle", null, null, null)]
    [InlineData("linkFackbook", "ann", null, "ann_Ann_")]
    [InlineData("anonymouslySignIn", null, null, null)]
    public void AnAnswerFromAnotherThreadArrivesOnceAFrameLater(string way, string? user, string? photo, string? text)
    {
        Begin();
        Host.Bridge.Answer(Class, "getFirebaseToken", static _ => "secret");
        Host.Bridge.Answer(UserClass, "getUid", static arguments => arguments[0]);
        Host.Bridge.Answer(UserClass, "getDisplayName", static _ => "Ann");
        Host.Bridge.Answer(UserClass, "getPhotoUrl", _ => photo);
        Host.Bridge.Answer("android.net.Uri", "toSafeString", static arguments => arguments[0]);
        Host.Bridge.Take(Class, way, arguments =>
        {
            // Join lets the other thread finish before the call returns, so an empty _answers
            // afterwards shows that the answer waits for the next frame, not for a slow thread.
            var elsewhere = new Thread(() => ((AuthCallback)arguments[^1]!)(user));
            elsewhere.Start();
            elsewhere.Join();
        });
        var signIn = Listen();

        signIn.GoogleSignIn("client");
        signIn.FacebookSignIn();
        signIn.LinkGoogle("client");
        signIn.LinkFacebook();
        signIn.AnonymouslySignIn();
        Assert.Empty(_answers);
        Step();

        var answer = Assert.Single(_answers);
        Assert.Equal((text, user is null ? null : "secret"), (answer?.ToString(), answer?.Token));
    }

    private IFirebaseLoginImpl Listen()
    {
        Step(1);
        FirebaseLoginManager.Instance.OnSignInFinish += _answers.Add;
        return FirebaseLoginManager.Instance;
    }
}
