using OrvoFramework.Core.Log;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.World;

namespace OrvoGame.World.Element;

/// <summary>What an element of some kind does while it lies on living land.</summary>
public abstract class ElementBaseHandler(ElementMainEntity master)
{
    /// <summary>The player gets something for a tap.</summary>
    public virtual bool IsUseful => true;

    protected ElementMainEntity Master { get; } = master;

    protected GameWorld World => Master.GetWorld();

    protected Vector2Int Tile => Master.Location.Position;

    protected string Params => Master.Cfg.Params;

    /// <summary>The element has just become active.</summary>
    public virtual void OnAttach()
    {
    }

    public virtual void OnClick()
    {
    }

    public virtual void OnDoubleClick()
    {
    }

    /// <summary>The number in the element's row. Anything else there is logged.</summary>
    protected bool TryGetValue(out int value)
    {
        if (int.TryParse(Params, out value))
            return true;
        LogBadParams();
        return false;
    }

    protected void LogBadParams() => OLogger.OError($"element({Master.ElementID}) params error : {Params}");

    /// <summary>Gives the player all the money in it; false when it holds none, or more than the stores do.</summary>
    public virtual bool TakeMoney() => false;

    protected void DeliverOrConfirm(Action deliver)
    {
        var reason = ElementLayer.WhyKeep(Master);
        if (reason is null && !(ElementLayer.IsNeedConfirm(Master) && PlayerManager.SettingSys.IsTapConfirm()))
        {
            deliver();
            return;
        }
        SceneHelper.OpenUI<WorldTapConfirmUI>(
            Master, new Vector3(-0.1f, 1.3f, -1), (Action)Confirmed, Master.ElementID);
        if (reason is { } text)
            ToastHelper.ShowScene(Lang.Get(text), ElementFeedback.Above(Master) + Vector2.UnitY); // over the question

        void Confirmed()
        {
            if (Master is { IsAlive: true, IsMerging: false })
                deliver();
        }
    }
}
