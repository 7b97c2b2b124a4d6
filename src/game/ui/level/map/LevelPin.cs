using OrvoFramework.Helper;

namespace OrvoGame.UI.Level;

/// <summary>Marks the level on which the player stands. It is shown while a row of the map shows that level.</summary>
internal sealed class LevelPin
{
    private readonly SceneObject _pin;
    private readonly SceneObject _originParent;
    private LevelSceneItem? _row;
    private int _level = -1;

    public LevelPin(SceneObject pin, int sortingOrder)
    {
        _pin = pin;
        _originParent = pin.Parent!;
        UIHelper.AddCanvasLayer(pin, sortingOrder);
    }

    public void Set(int level, LevelSceneItem? row)
    {
        TakeOff();
        _level = level;
        if (row is null)
            return;
        _row = row;
        _pin.SetParent(row.GetPinParent());
        (_pin.LocalPosition, _pin.LocalAngle, _pin.LocalScale) = (Vector3.Zero, 0, Vector3.One);
        _pin.SetActive(true);
        ShowIcon(row);
    }

    /// <summary>It belongs to its new level from the first step, or it would swallow a tap on that.</summary>
    public void Move(LevelSceneItem row, float duration)
    {
        TakeOff();
        (_level, _row) = (row.LevelIndex, row);
        _pin.SetActive(true);
        _pin.SetParent(row.GetPinParent(), keepWorldPlacement: true);
        Tween.On(_pin).Move(Vector3.Zero, duration, Ease.Linear);
        Tween.On(_pin).Wait(duration / 2).Call(() => ShowIcon(row)).Wait(duration / 2).Call(() => Set(_level, row));
    }

    /// <summary>A row shows another level now.</summary>
    public void OnRefreshed(LevelSceneItem row)
    {
        if (row.LevelIndex == _level && _level >= 0)
            Set(_level, row);
        else if (row == _row)
            TakeOff();
    }

    public void TakeOff()
    {
        Tween.StopAll(_pin);
        _row = null;
        _pin.SetParent(_originParent, keepWorldPlacement: true);
        _pin.SetActive(false);
    }

    private void ShowIcon(LevelSceneItem row) =>
        _pin.SetSprite("Icon", row.GetLevelIcon());
}
