namespace OrvoGame.Tests.Sdk;

/// <summary>The engine alone; the test plays the libraries behind its bridge.</summary>
public abstract class BridgeTest
{
    private int _seen;

    protected BridgeTest() => Host.Start(new HostSetup { Clock = Clock, IsDevelopment = true });

    protected HandClock Clock { get; } = new();

    protected static void Step() => Host.Step(1f / 60);

    protected static void Say(string receiver, string method, string text = "")
    {
        Host.Bridge.Send(receiver, method, text);
        Step();
    }

    /// <summary>Those since it was last asked, each as its name and arguments.</summary>
    protected string[] NewCalls()
    {
        string[] calls =
        [
            .. Host.Bridge.Calls.Skip(_seen)
                .Select(static call => string.Join(' ', call.Arguments.Prepend(call.Member))),
        ];
        _seen += calls.Length;
        return calls;
    }
}
