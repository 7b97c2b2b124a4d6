using ADSDKv3;
using SDK.Firebase.Impl;

namespace Tolvan.Desktop.Tests;

public sealed class StandInsTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyDevelopersHaveThePracticeAdAndAccount(bool isDevelopment)
    {
        StandIns.StartHost(new HostSetup { IsDevelopment = isDevelopment });
        Assert.Equal(
            (isDevelopment, isDevelopment),
            (Host.Bridge.Knows(QuarnAdAndroid.Class), Host.Bridge.Knows(AndroidFirebaseLoginImpl.Class)));
    }
}
