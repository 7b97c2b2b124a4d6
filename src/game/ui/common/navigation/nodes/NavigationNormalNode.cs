using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>A button with the rules that keep it up to date; they are checked in the order of their making.</summary>
public class NavigationNormalNode : NavigationBaseNode
{
    private readonly List<NavigationChecker> _checkers = [];
    private readonly SceneObject? _redDot;
    private AssetUri? _effectUri;
    private ParticleSfx? _effect;

    public NavigationNormalNode(SceneObject master, Action? onClick)
        : base(master)
    {
        _redDot = master.Find("RedDot");
        if (onClick is not null)
            master.AddButton(onClick);
    }

    /// <summary>Its red dot lights the folder's too.</summary>
    public bool IsInFolderAndHasRedDot { get; init; }

    public bool LightsFolder => IsInFolderAndHasRedDot && Master.ActiveSelf && _redDot is { ActiveSelf: true };

    /// <param name="shown">What is shown and hidden, when that is more than the button.</param>
    public NavigationChecker ShowWhen(Func<bool> rule, SceneObject? shown = null, Action<bool>? changed = null) =>
        Add(new NavigationVisibleChecker(shown ?? Master, rule, changed)).On<WorldStateChangedEvent>();

    public NavigationChecker CountWith(Func<int> count) => Add(new NavigationRedDotChecker(Master, count));

    public NavigationChecker Add(NavigationChecker checker)
    {
        _checkers.Add(checker);
        return checker;
    }

    /// <summary>Loops on the button in place of the last one; none only ends that.</summary>
    public void ShowEffect(AssetUri? uri)
    {
        if (uri == _effectUri)
            return;
        SfxManager.StopSfx(_effect, immediately: false);
        (_effectUri, _effect) = (uri, SfxManager.PlayParticleSfx(Master, uri, isLoop: true));
    }

    public override void Check() => _checkers.ForEach(static checker => checker.Check());

    public override void Dispose()
    {
        ShowEffect(null);
        _checkers.ForEach(static checker => checker.Dispose());
        base.Dispose();
    }
}
