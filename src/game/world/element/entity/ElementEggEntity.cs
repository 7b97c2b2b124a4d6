/*
 * Counts a random delay down in Tick, shakes the element when it runs out and draws the next
 * delay. On locked land the countdown stands still.
 */
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Stirs every few minutes.</summary>
public sealed class ElementEggEntity(
    string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location)
    : ElementMainEntity(name, trans, layer, info, location)
{
    private float _randomTime = DrawTime();

    public override void Tick(float deltaTime)
    {
        if (!IsAlive || !IsUnlocked)
            return;
        base.Tick(deltaTime);
        _randomTime -= deltaTime;
        if (_randomTime > 0)
            return;
        Actor.Shake();
        // A full new delay starts here; time that ran past zero is dropped.
        _randomTime = DrawTime();
    }

    private static int DrawTime() => Host.Random.Range(60, 240);
}
