/*
 * Subclasses listen to game events through _events, call DisplayGuide to put an arrow on an entity
 * and EndArrowsOn to mark arrows as done. Marked arrows stay until the next Tick, which disposes
 * them and adds each to the stored count. Once the count reaches the rule's MaxCount, IsEnd lets
 * RemindSystem drop the item.
 */
using OrvoFramework.Core.Base;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;

namespace OrvoGame.World.Remind;

/// <summary>One kind of reminder with its arrows. How many have ended is kept on this device.</summary>
public abstract class RemindBaseItem(RemindRule rule) : IDisposable
{
    private const int OrderAboveTarget = 10;

    private readonly List<RemindArrowEntity> _entityList = [];
    protected readonly Subscriptions _events = new();
    private int _doneCount = Host.Preferences.GetInt(PlayerPrefsKey.RemindIndexKey[rule.Index]);

    /// <summary>
    /// Not a test for equality: an arrow that ends after SetEnd takes the count past MaxCount.
    /// </summary>
    public bool IsEnd => _doneCount >= rule.MaxCount;

    public int GetDoneCount() => _doneCount;

    public void SetEnd() => SetDoneCount(rule.MaxCount);

    public void Tick(float deltaTime)
    {
        // Backwards, so that RemoveAt does not make the loop skip an arrow.
        for (var i = _entityList.Count - 1; i >= 0; i--)
        {
            var arrow = _entityList[i];
            arrow.Tick(deltaTime);
            if (!arrow.IsEnd)
                continue;
            arrow.Dispose();
            _entityList.RemoveAt(i);
            SetDoneCount(_doneCount + 1);
        }
    }

    public void Dispose()
    {
        _events.Dispose();
        _entityList.ForEach(static arrow => arrow.Dispose());
        _entityList.Clear();
    }

    protected void DisplayGuide(WorldBaseEntity master, Vector2 offset)
    {
        if (!CheckCanDisplay())
            return;
        var layer = WorldManager.GetMapLayer(WorldLayerType.Floating);
        // Without an effect there is no arrow, no talk and nothing to count.
        if (SfxManager.PlayParticleSfx(layer, rule.Uri, isLoop: true) is not { } sfx)
            return;
        EngineHelper.AddSortingOrder(sfx, OrderAboveTarget);
        _entityList.Add(new RemindArrowEntity(sfx.GetTransform(), master, offset));
        if (rule.TalkID != 0)
            MiscHelper.DisplayTalk(rule.TalkID);
    }

    protected void EndArrowsOn(BaseObject? target)
    {
        // The |= keeps arrows that have already ended; a null target matches none.
        foreach (var arrow in _entityList)
            arrow.IsEnd |= arrow.MasterID == target?.ID;
    }

    private bool CheckCanDisplay()
    {
        var keys = HomeManager.KeySys.GetKeyCount();
        // Showing arrows use up the allowance too: with MaxCount 3 and one done, two may show and
        // a third is refused. Without a world the pattern fails as well.
        return WorldManager.GetWorld() is { RemindSys.Enabled: true }
            && keys >= rule.MinKeyCount
            && keys <= rule.MaxKeyCount
            && _entityList.Count < rule.MaxCount - _doneCount;
    }

    private void SetDoneCount(int count)
    {
        _doneCount = count;
        Host.Preferences.Set(PlayerPrefsKey.RemindIndexKey[rule.Index], count);
    }
}
