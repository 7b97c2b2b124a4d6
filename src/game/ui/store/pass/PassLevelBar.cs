using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>The way from one level to the next, counting up to the points that the player has.</summary>
internal sealed class PassLevelBar
{
    private readonly SceneObject _root;
    private int _targetPoint;
    private int _currentPoint;
    private int _motionPoint = int.MaxValue;

    public PassLevelBar(SceneObject root)
    {
        _root = root;
        Update(upGrade: false);
    }

    /// <param name="upGrade">It fills anew from empty.</param>
    public void Update(bool upGrade)
    {
        var pass = PlayerManager.PassSys;
        var (level, isLast) = (pass.Levels.GetCurrentLevel(), pass.Levels.IsAtLastLevel());
        _root.SetText("CurrentNode/Text", $"{level + 1}");
        _root.SetText("NextNode/Text", isLast ? "" : $"{level + 2}");
        UIHelper.SetActive(_root, "NextNode/Gift", isLast);
        _targetPoint = pass.Levels.GetLevelDeltaCost(level + 1);
        _currentPoint = (pass.GetPoint() - pass.Levels.GetLevelTotalCost(level)) % _targetPoint;
        Show(upGrade ? 0 : Math.Min(_motionPoint, _currentPoint));
        if (!upGrade)
            return;
        _root.Get<ClipPlayer>()!.Play("rise");
        SfxManager.PlayParticleSfx(_root.Find("CurrentNode"), ResDefine.SfxPass.EffPassClaim);
    }

    public void Tick(float deltaTime)
    {
        if (_motionPoint < _currentPoint)
            Show((int)MathF.Ceiling(float.Lerp(_motionPoint, _currentPoint, Math.Min(deltaTime, 1))));
    }

    private void Show(int points)
    {
        _motionPoint = points;
        _root.SetText("Text", $"{MiscHelper.FormatNumber(points)}/{MiscHelper.FormatNumber(_targetPoint)}");
        // Beside the number; further off the spark would look like a mark on the way.
        var number = _root.Find("Text")!.Get<Label>()!;
        _root.Find("Point")!.Rect!.AnchoredPosition = new Vector2(-number.MeasuredWidth / 2 - 30, 0);
        _root.SetBar("Slider", (float)points / _targetPoint);
    }
}
