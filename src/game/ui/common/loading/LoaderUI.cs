/*
 * Covers the start of the game with a picture and a progress bar. OnOpen shrinks the isle's seeds
 * to nothing, picks a tip and listens for LoaderEvent, which moves the bar and lets more seeds
 * grow. ShowError puts a message and a quit button in the bar's place. On closing, the picture
 * fades before the callback runs and the toasts are shown.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>The first picture of the game: an isle that comes to life as the bar fills.</summary>
public sealed class LoaderUI() : BaseUI(UIDepthMode.Top, 0)
{
    /// <summary>
    /// The bar starts at this value even at progress 0; the seeds follow the true progress.
    /// </summary>
    private const float MinProgress = 0.075f;

    /// <summary>Keeps the fading picture over the bars that open meanwhile.</summary>
    private const int FadeLift = 1000;

    private readonly List<SceneObject> _seeds = [];
    private Slider? _loadingBar;
    /// <summary>
    /// Counts the seeds already set growing. It only rises, so a lower progress later neither
    /// shrinks nor restarts one.
    /// </summary>
    private int _grown;

    /// <summary>In place of the bar, with a way out. False when its own letters or paper are what is missing.</summary>
    public bool ShowError(string message, string cause, StartAdvice advice)
    {
        // Checked before anything changes, so that on false the window is as it was.
        if (GetComponent<Label>("Error/Message") is not { Font: not null } label
            || GetComponent<Image>("Error/Paper") is not { Sprite: not null })
            return false;
        // The first error stays; a later one is dropped but still counts as shown.
        if (IsActive("Error"))
            return true;
        label.Text = message;
        this.SetText("Error/Cause", cause);
        // Builds child names from the enum, so a new StartAdvice value needs its own child in the
        // layout.
        foreach (var other in Enum.GetValues<StartAdvice>())
            SetActive($"Error/{other}Advice", other == advice);
        SetActive("Bottom", false);
        SetActive("Error", true);
        EngineHelper.AddSortingOrder(FindChild("Error"), UICanvas.SortingOrder);
        AddClickEventToChild("Error/QuitButton", static () => Host.Screen.Window.Close(), null);
        return true;
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // Kept aside and written back, so that the window's own canvas ends with the order it
        // began with.
        var order = UICanvas.SortingOrder;
        EngineHelper.AddSortingOrder(UITransform, order);
        UICanvas.SortingOrder = order;
        _loadingBar = GetComponent<Slider>("Bottom/LoadingSlider");
        Plant();
        ShowOneTip();
        ShowProgress(0);
        Listen<LoaderEvent>(OnLoader);
    }

    protected override void OnPlayCloseAnimation(Action callback)
    {
        EngineHelper.AddSortingOrder(UITransform, FadeLift);
        Tween.On(UITransform).Wait(0.1f).Fade(0, 0.35f, Ease.Linear).Call(() =>
        {
            callback();
            ToastHelper.ShowAtOnce();
        });
    }

    /// <summary>
    /// The cast comes before the division; whole numbers would give 0 until the end.
    /// </summary>
    private void OnLoader(LoaderEvent message) => ShowProgress((float)message.Current / message.Max);

    private void Plant()
    {
        foreach (var seed in FindChild("Title/Isle/Growth")!)
        {
            seed.LocalScale = Vector3.Zero;
            _seeds.Add(seed);
        }
    }

    private void ShowOneTip()
    {
        var tips = FindChild("Bottom/Tips")!;
        tips.Child(Host.Random.Range(0, tips.ChildCount)).SetActive(true);
    }

    private void ShowProgress(float progress)
    {
        _loadingBar!.Value = Math.Max(MinProgress, progress);
        // With 8 seeds, progress 0.5 grows the first four. Progress must not pass 1, or the index
        // runs beyond the list.
        for (; _grown < progress * _seeds.Count; _grown++)
            Tween.On(_seeds[_grown]).Scale(1, 0.35f, Ease.OutBack);
    }
}
