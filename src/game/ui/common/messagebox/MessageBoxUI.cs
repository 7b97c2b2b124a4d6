/*
 * Shows what a MessageBoxDescriptor holds and passes the pressed button to its callback. OnOpen
 * fills the texts, the picture and up to two buttons, hides what the descriptor leaves out, and
 * then orders the buttons. The close button goes back without an answer.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>A question or a notice; <see cref="MessageBoxHelper"/> opens it.</summary>
public sealed class MessageBoxUI() : DialogUI(UIDepthMode.Top, 30)
{
    private Action<MessageBoxButton>? _callBack;

    protected override bool IsQuestion => true;

    protected override void OnOpen(object?[] paramsList)
    {
        var box = (MessageBoxDescriptor)paramsList[0]!;
        _callBack = box.CallBack;
        this.SetText("Dialog/Name/NameText", box.Title);
        this.SetText("Dialog/Desc/Text", box.Desc);
        ShowPicture("Dialog/Desc/Image", box.Image);
        ShowButton("Dialog/Button/Button1", box.Button1, OnFirst);
        ShowButton("Dialog/Button/Button2", box.Button2, OnSecond);
        // Stays enabled just for a lone button without an icon; a price or a second choice turns
        // it off.
        GetComponent<MainButton>("Dialog/Button/Button1")!.Enabled = box is { Button1.Icon: null, Button2: null };
        // What goes on is green and at the right in every window.
        FindChild("Dialog/Button/Button1")!.SiblingIndex = box.Button2?.Look == ButtonLook.Green ? 0 : 1;
        this.AddButton("Dialog/CloseButton", OnBack);
        // Comes last, because texts and hidden parts change the sizes.
        Host.Layout.Rebuild(DialogTrans);
    }

    private void ShowPicture(string path, AssetUri? uri)
    {
        SetActive(path, uri is not null);
        this.SetSprite(path, uri);
    }

    private void ShowButton(string path, MessageButtonItem? item, Action onClick)
    {
        SetActive(path, item is not null);
        if (item is null)
            return;
        ShowPicture(path + "/Image", item.Icon);
        this.SetButtonLook(path, item.Look, "TitleText");
        this.SetText(path + "/TitleText", item.Text);
        this.AddButton(path, onClick);
    }

    private void OnFirst()
    {
        // Closed before the answer, because the callback may ask for another box, and one is
        // dropped while this is open.
        UIManager.CloseUI(this);
        _callBack?.Invoke(MessageBoxButton.First);
    }

    private void OnSecond()
    {
        _callBack?.Invoke(MessageBoxButton.Second);
        UIManager.CloseUI(this);
    }
}
