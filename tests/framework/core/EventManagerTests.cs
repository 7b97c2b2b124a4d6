/*
 * Tests the static event manager by registering handlers for a private event type and comparing
 * the texts they leave in _heard. The constructor starts the manager before each test, as xUnit
 * builds a new instance for every one.
 */
using OrvoFramework.Core.Event;

namespace OrvoFramework.Tests.Core;

public sealed class EventManagerTests
{
    private readonly List<string> _heard = [];

    public EventManagerTests() => EventManager.Startup();

    [Fact]
    public void HandlersRunInOrderAndOneRemovalTakesTheLastRegistration()
    {
        EventManager.Register<Merged>(First);
        EventManager.Register<Merged>(Second);
        EventManager.Register<Merged>(First);
        // First is registered twice; had the earlier entry been taken, second would be heard
        // before first.
        EventManager.UnRegister<Merged>(First);
        EventManager.Send(new Merged(3));
        Assert.Equal(["first 3", "second 3"], _heard);
    }

    [Fact]
    public void ChangesDuringASendCountFromTheNextOne()
    {
        EventManager.Register<Merged>(SwapOnce);
        EventManager.Register<Merged>(First);
        // SwapOnce runs first and removes First, yet First still hears this message; Second only
        // hears the next.
        EventManager.Send(new Merged(1));
        EventManager.Send(new Merged(2));
        Assert.Equal(["first 1", "second 2"], _heard);

        void SwapOnce(Merged message)
        {
            // It has to remove itself, or the second send would register Second once more.
            EventManager.UnRegister<Merged>(SwapOnce);
            EventManager.UnRegister<Merged>(First);
            EventManager.Register<Merged>(Second);
        }
    }

    [Fact]
    public void AThrowingHandlerEndsTheSendUnlessGuardedAndARestartForgetsAllHandlers()
    {
        EventManager.Register<Merged>(_ => throw new InvalidOperationException());
        EventManager.Register<Merged>(First);
        Assert.Throws<InvalidOperationException>(() => EventManager.Send(new Merged(1)));
        Assert.Empty(_heard);
        // The guarded send swallows the first handler's exception and goes on to the next one.
        EventManager.SendGuarded(new Merged(1));
        Assert.Equal(["first 1"], _heard);

        EventManager.Shutdown();
        EventManager.Startup();
        EventManager.Send(new Merged(2));
        Assert.Single(_heard);
    }

    private void First(Merged message) => _heard.Add($"first {message.Count}");

    private void Second(Merged message) => _heard.Add($"second {message.Count}");

    private sealed class Merged(int count) : BaseEvent
    {
        public int Count { get; } = count;
    }
}
