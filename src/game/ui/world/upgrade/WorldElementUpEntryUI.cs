/*
 * A click on the button queues the dialog that fits the row's upgrade type: 1 leads to
 * WorldElementUpgradeUI2, 2 to WorldElementUpgradeUI1, and any other value opens nothing.
 */
using OrvoGame.World.Build.Item;

namespace OrvoGame.UI.World;

/// <summary>The button over a building that can grow.</summary>
public sealed class WorldElementUpEntryUI : SceneUI
{
    private BuildUpgradeItem _item = null!;

    protected override void OnOpen(object?[] paramsList)
    {
        _item = (BuildUpgradeItem)paramsList[0]!;
        AddClickEvent(OpenDialog, Configure.Audio.ClickUri);
    }

    private void OpenDialog()
    {
        if (_item.Row.UpgradeType == 1)
            UIQueueHelper.Enqueue<WorldElementUpgradeUI2>(_item);
        else if (_item.Row.UpgradeType == 2)
            UIQueueHelper.Enqueue<WorldElementUpgradeUI1>(_item);
    }
}
