using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler.World;
using OrvoGame.Helper;

namespace OrvoGame.World.Floating;

/// <summary>A tap drops its elements onto the land below; those without room drift on.</summary>
public sealed class FloatingNormalEntity : FloatingBaseEntity
{
    private readonly int _elementID;
    private int _elementCount;

    public FloatingNormalEntity(string name, SceneObject trans, int elementID, int elementCount)
        : base(name, trans)
    {
        _elementID = elementID;
        _elementCount = elementCount;
        SpriteHelper.ReplaceSprite(Body.Get<SpriteRenderer>(), WorldHelper.GetElementUri(elementID));
        PlayMotion(30, Host.Random.Range(2, 4) / 10f, 1, 3);
        EventManager.Send(new PushFloatingEvent(this));
    }

    public override void OnClick()
    {
        _elementCount -= WorldFloatingDataHandler.DispatchElement(_elementID, _elementCount, Position, BodyPosition);
        if (_elementCount <= 0)
            IsAlive = false;
        AudioManager.PlaySound(Configure.Audio.World.FloatingClickUri);
    }
}
