using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame;

namespace Tolvan.Demo;

/// <summary>A window of its own order whose dialog grows when it opens and shrinks when it closes.</summary>
public abstract class Window
{
    private bool _isClosing;

    protected Window(DemoGame game, string layout, string layer = OrvoFramework.OrvoConfigure.CanvasNormalName)
    {
        Game = game;
        Root = game.Layouts.Create(layout, Host.Scene.FindActive(layer)!);
        Order = game.Windows.Add(this, layer);
        UIHelper.AddCanvasLayer(Root, Order);
        Bind("Dialog/CloseButton", Close);
        game.Diary.Note($"open {Name}");
        if (Dialog is not { } dialog)
            return;
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
        dialog.LocalScale = new Vector3(0.65f, 0.65f, 1);
        Tween.On(dialog).Scale(1.07f, 0.12f).Scale(1, 0.23f, Ease.OutBack);
    }

    public SceneObject Root { get; }

    public string Name => GetType().Name;

    protected DemoGame Game { get; }

    protected int Order { get; }

    protected SceneObject? Dialog => Root.Find("Dialog");

    /// <summary>From now on it takes no presses, but keeps them from what lies below until it is gone.</summary>
    public void Close()
    {
        if (_isClosing)
            return;
        _isClosing = true;
        Game.Windows.Remove(this);
        Game.Diary.Note($"close {Name}");
        UIHelper.RemoveAllEvent(Root, recursively: true);
        AudioManager.PlaySound(Configure.Audio.DialogCloseUri);
        Tween.StopAll(Dialog);
        Tween.On(Dialog ?? Root).Scale(0.1f, 0.26f, Ease.InBack).Call(Root.Destroy);
    }

    protected void Bind(string button, Action clicked) =>
        UIHelper.AddClickEventToChild(Root, button, clicked, Configure.Audio.ClickUri, EventSystemType.ClickAnim);

    protected T Get<T>(string path)
        where T : class => Root.Find(path)!.Get<T>()!;
}
