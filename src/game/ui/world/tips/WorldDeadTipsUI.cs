using OrvoGame.World;

namespace OrvoGame.UI.World;

/// <summary>How much blessing a dead tile has had, and needs. Opened with the tile.</summary>
public sealed class WorldDeadTipsUI : WorldBaseTipsUI
{
    /// <summary>A full bar soon makes way for what wakes.</summary>
    private const float FullTime = 0.4f;

    private Vector2Int _position;

    public void RefreshInfo(int cur, int max) => ShowProgress(Lang.Get(TextId.Unlock), cur, max);

    protected override void OnOpen(object?[] paramsList)
    {
        _position = (Vector2Int)paramsList[0]!;
        Listen<UnlockStoneBlessingChangedEvent>(OnBlessingChanged);
        var land = WorldManager.GetWorld()!.UnlockSys;
        RefreshInfo(land.GetCurrentBlessing(_position), land.GetUnlockBlessing(_position));
    }

    private void OnBlessingChanged(UnlockStoneBlessingChangedEvent message)
    {
        if (message.Position != _position)
            return;
        RefreshInfo(message.Current, message.Max);
        if (message.Current >= message.Max)
            LifeTime = Math.Min(LifeTime, FullTime);
    }
}
