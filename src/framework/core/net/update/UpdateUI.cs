using OrvoFramework.Game;

namespace OrvoFramework.AppUpdate;

/// <summary>Shows an updater at work. Its owner ticks it: it runs before the game has windows of its own.</summary>
public sealed class UpdateUI
{
    private static readonly AssetUri Layout = new("ui/update", "UpdateUI");

    private readonly UpdateTextInfo _texts = UpdateTool.GetUpdateTextInfo();
    private readonly Updater _updater = new();
    private readonly SceneObject _root = AssetManager.CreateTemplateSync(Layout)!;
    private readonly Slider _bar;
    private readonly Label _progress;
    private readonly Label _content;
    private StageProgressID _shown;

    public UpdateUI()
    {
        _root.SetParent(Host.Scene.FindActive(OrvoConfigure.CanvasNormalName));
        _bar = _root.Find("ProgressBar")!.Get<Slider>()!;
        _progress = _root.Find("LabelProgress")!.Get<Label>()!;
        _content = _root.Find("LabelContent")!.Get<Label>()!;
        // Only the developers' letters can write its texts.
        _progress.Font = _content.Font = GuiFont.Load();
    }

    /// <summary>In every update once all is done. Without a listener the window stays.</summary>
    public event Action<bool>? Completed;

    public void Update(float deltaTime)
    {
        _updater.Update(deltaTime);
        if (_root.Exists())
            Show();
        if (!_updater.IsDone || Completed is null)
            return;
        Completed(_updater.ErrorCode == ErrorCode.Ok);
        if (_root.Exists())
            AssetManager.DeleteAsset(_root);
    }

    public void Stop() => _updater.Stop();

    private void Show()
    {
        var error = _updater.ErrorCode;
        _content.Text = error == ErrorCode.Ok ? _updater.ContentInfo : _texts[error.ToString()];
        if (_shown != _updater.ProgressID)
            _progress.Text = _texts[(_shown = _updater.ProgressID).ToString()];
        _bar.Value = _updater.ProgressValue;
    }
}
