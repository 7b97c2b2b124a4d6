/*
 * Shows the thing in focus on the map as a card of texts, hints and buttons, on a panel that folds
 * to its arrow. Focus events turn their subject into a StatusCard and hand it to SetFocus, which
 * fills in the card and ends in RefreshActive. That method works out whether card, invitation and
 * sale buttons show, from the focus, the fold, the hold-back timer and the carried flag, so
 * whatever changes one of these has to call it afterwards. Global touch events set the timer or
 * the flag, and OnTick brings the card back when the timer runs out.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home.Chain;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Stone;

namespace OrvoGame.UI.World;

/// <summary>Tells about what has the focus on the map, and offers to part with it. It folds to a tab.</summary>
public sealed class WorldStatusUI() : BaseUI(UIDepthMode.Normal, 0)
{
    private const int HintCount = 6;
    private const float FoldTime = 0.15f;
    private const float InvitationTime = 4;
    private const float HoldBackTime = 0.7f;

    /// <summary>Who has chosen so many things needs no more invitation.</summary>
    private const int LearntAfter = 3;

    /// <summary>Right of the words: the button that parts with the thing, or nothing.</summary>
    private const float ButtonRoom = 142, TextMargin = 24;

    /// <summary>By then a press is a tap, or a drag for which the panel stays away.</summary>
    private const float OpeningTime = 0.2f;

    private static readonly string[] _texts = ["Content/NameText", "Content/DescText", "Content/MoveText"];
    private static readonly Vector2 ArrowBgOpen = new(550, 125);
    private static readonly Vector2 ArrowBgClose = new(80, 80);

    /// <summary>
    /// Stored the other way round: 0 is open and 1 is folded, so a player without a stored value
    /// starts with the panel open.
    /// </summary>
    private bool _isOpened = Host.Preferences.GetInt(PlayerPrefsKey.StatusFolded, 0) == 0;
    /// <summary>
    /// True only while the background grows, so that the content doesn't show before there is room
    /// for it.
    /// </summary>
    private bool _isUnfolding;
    private bool _isCarried;
    /// <summary>
    /// Seconds until the card may show; at zero or less nothing is held back.
    /// </summary>
    private float _holdBack;
    private StatusCard? _focus;

    private Vector2 BackgroundSize => _isOpened ? ArrowBgOpen : ArrowBgClose;

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Arrow", OnArrowClick);
        this.AddButton("Content/SaleButton", OnSellClick);
        this.AddButton("Content/DestroyButton", OnSellClick);
        this.AddButton("Content/ChainButton", OnChainClick);
        Listen<ElementFocusEvent>(OnElementFocus);
        Listen<NpcFocusEvent>(OnNpcFocus);
        Listen<LootOrbFocusEvent>(OnLootOrbFocus);
        Listen<ClickRemainCountChangedEvent>(OnTapsChanged);
        Listen<InstructionEvent>(RefreshActive);
        TouchSystem.Instance.GlobalPointerDown += OnMapPressed;
        TouchSystem.Instance.GlobalDrag += OnMapDragged;
        TouchSystem.Instance.GlobalPointerUp += OnMapReleased;
        // Set at once, without a tween, so that a panel left folded opens folded.
        FindChild("ArrowBg")!.Rect!.Size = BackgroundSize;
        if (Host.Preferences.GetInt(PlayerPrefsKey.ThingsChosen, 0) < LearntAfter)
            Invite();
        else
            FindChild("Nothing")!.GetOrAdd<CanvasGroup>().Alpha = 0;
    }

    protected override void OnShow() => SetFocus(null);

    /// <summary>
    /// The touch system would go on calling a closed panel, so each handler that OnOpen added to it
    /// is taken off here.
    /// </summary>
    protected override void OnClose()
    {
        TouchSystem.Instance.GlobalPointerDown -= OnMapPressed;
        TouchSystem.Instance.GlobalDrag -= OnMapDragged;
        TouchSystem.Instance.GlobalPointerUp -= OnMapReleased;
    }

    protected override void OnTick(float deltaTime)
    {
        // Runs down only while above zero, so the refresh comes once, on the tick that reaches the
        // end: 0.7 with ticks of 0.25 goes to 0.45, 0.2 and -0.05, and the last one refreshes.
        if (_holdBack > 0 && (_holdBack -= deltaTime) <= 0)
            RefreshActive();
    }

    /// <summary>Coming up under the finger, it would take the second of two taps, maybe as a sale.</summary>
    private void OnMapPressed(EventSystemData press)
    {
        if (!Covers("ArrowBg", press) && !Covers("Content/ChainButton", press))
            return;
        _holdBack = HoldBackTime;
        RefreshActive();
    }

    /// <summary>It would cover the place for what hangs on the finger.</summary>
    private void OnMapDragged(EventSystemData drag)
    {
        if (_isCarried || !TouchSystem.Instance.HoldsThing)
            return;
        _isCarried = true;
        RefreshActive();
    }

    /// <summary>
    /// Only the end of a carry refreshes; after a plain tap the card waits for its timer.
    /// </summary>
    private void OnMapReleased(EventSystemData release)
    {
        if (!_isCarried)
            return;
        _isCarried = false;
        RefreshActive();
    }

    /// <summary>
    /// False when the child or its rect is missing. The press comes in screen coordinates and has
    /// to be brought to the canvas before the bounds can be asked.
    /// </summary>
    private bool Covers(string path, EventSystemData press) => FindChild(path) is { Rect: { } rect }
        && rect.Bounds.Contains(UIHelper.ScreenPosToCanvasPos(rect, press.Location));

    /// <summary>Says for a moment what the panel is for.</summary>
    private void Invite()
    {
        var invitation = FindChild("Nothing")!;
        invitation.GetOrAdd<CanvasGroup>().Alpha = 1;
        // An earlier wait or fade would run on and dim the words too soon.
        Tween.StopAll(invitation);
        Tween.On(invitation).Wait(InvitationTime).Fade(0, 0.4f);
    }

    private void OnElementFocus(ElementFocusEvent message) => SetFocus(StatusCard.Of(message.Master));

    private void OnNpcFocus(NpcFocusEvent message) => SetFocus(StatusCard.Of(message.Master));

    private void OnLootOrbFocus(LootOrbFocusEvent message) => SetFocus(StatusCard.Of(message.Master));

    private void OnTapsChanged(ClickRemainCountChangedEvent message)
    {
        // Only the thing in focus gets a new card; a change on another mustn't take the focus.
        if (message.Entity == _focus?.Entity)
            SetFocus(StatusCard.Of(message.Entity));
    }

    private void SetFocus(StatusCard? card)
    {
        // Only when nothing had the focus before: going straight from one thing to another starts
        // no new wait.
        if (_focus is null && TouchSystem.Instance.HoldsThing)
            _holdBack = OpeningTime;
        _focus = card;
        if (card is not null)
        {
            // Counts up to 3 and stops there, so later cards no longer write the preference.
            if (Host.Preferences.GetInt(PlayerPrefsKey.ThingsChosen, 0) is var count and < LearntAfter)
                Host.Preferences.Set(PlayerPrefsKey.ThingsChosen, count + 1);
            this.SetText("Content/NameText", card.Name);
            this.SetText("Content/DescText", card.Description);
            this.SetText("Content/SaleButton/Price/PriceText", card.SalePrice.ToString());
            SetActive("Content/MoveText", card.CanBeSent);
            SetActive("Content/ChainButton", card.ChainID > 0);
            SetActive("Content/HintGroup", card.Hints.Length > 0 || card.IsAtHome || card.Longing != StoneKind.None);
            SetActive("Content/HintGroup/Home", card.IsAtHome);
            ShowLonging(card.Longing);
            // Hints are numbered from 1, as their children are: a card with 2 and 5 shows Hint2
            // and Hint5 and hides the other four.
            for (var hint = 1; hint <= HintCount; hint++)
                SetActive($"Content/HintGroup/Hint{hint}", card.Hints.Contains(hint));
        }
        RefreshActive();
    }

    private void ShowLonging(StoneKind ground)
    {
        const string Hint = "Content/HintGroup/Longing";
        SetActive(Hint, ground != StoneKind.None);
        if (ground == StoneKind.None)
            return;
        this.SetSprite($"{Hint}/Icon", Configure.World.LongingUris[ground]);
        this.SetText($"{Hint}/HintText", Lang.Get(Configure.World.LongingTexts + (int)ground));
    }

    /// <summary>
    /// Copes with having no focus: the comparisons with a missing card come out false, so both sale
    /// buttons go.
    /// </summary>
    private void RefreshActive()
    {
        SetActive(InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenWorldInfo));
        SetActive("Arrow/Open", !_isOpened);
        SetActive("Arrow/Close", _isOpened);
        var hasRoom = _isOpened && !_isUnfolding;
        var isTelling = _focus is not null && _holdBack <= 0 && !_isCarried;
        SetActive("Content", hasRoom && isTelling);
        // Hangs on fold and focus only; the timer and a carried thing hide the card, not the
        // invitation.
        SetActive("Nothing", hasRoom && _focus is null);
        // With nothing to tell, only its arrow lies over the map.
        GetComponent<Image>("ArrowBg")!.Enabled = isTelling;
        var isCamp = WorldHelper.IsCampWorld();
        var isSaleOpen = InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenSale);
        SetActive("Content/SaleButton", isCamp && isSaleOpen && _focus?.SalePrice > 0);
        // In camp the price decides: 5 gives the sale button once selling is unlocked, 0 gives
        // this one. Elsewhere the price plays no part, and what isn't rooted can be destroyed.
        SetActive("Content/DestroyButton", isCamp ? _focus?.SalePrice == 0 : _focus?.IsRooted == false);
        // Has to follow the two lines above, whose result it reads: with either button the texts
        // get a right offset of -142, else -24.
        var margin = IsActive("Content/SaleButton") || IsActive("Content/DestroyButton") ? ButtonRoom : TextMargin;
        foreach (var text in _texts)
            FindChild(text)!.Rect!.OffsetMax = FindChild(text)!.Rect!.OffsetMax with { X = -margin };
    }

    private void OnArrowClick()
    {
        // Flipped first, because the stored value, the visible parts and the target size all
        // follow from it. Folding hides the content at once, while unfolding shows it when the
        // resize has ended.
        _isOpened = !_isOpened;
        _isUnfolding = _isOpened;
        Host.Preferences.Set(PlayerPrefsKey.StatusFolded, _isOpened ? 0 : 1);
        Invite();
        RefreshActive();
        var background = FindChild("ArrowBg")!;
        // A second click within the fold time would otherwise leave two resizes pulling at one
        // background.
        Tween.StopAll(background);
        Tween.On(background).Resize(BackgroundSize, FoldTime).Call(() =>
        {
            _isUnfolding = false;
            RefreshActive();
        });
        Analyzer.ScrCommon.ClickDetail(_isOpened);
    }

    private void OnSellClick()
    {
        // The button calls a moment after the click; by then the focus may be on something that isn't for sale.
        if (_focus is null || !(IsActive("Content/SaleButton") || IsActive("Content/DestroyButton")))
            return;
        SaleQuestion.SellOrAsk(_focus);
        FindChild("ArrowBg")!.SwallowDoubleClick(); // the panel goes with the thing, and the map lies bare
    }

    private void OnChainClick()
    {
        // Checked anew at the click, since the focus may have changed; only a positive id counts
        // as a chain.
        if (_focus is not { ChainID: > 0 } card)
            return;
        Analyzer.CoreEntity.ClickChain(card.ID);
        ChainSystem.OpenUIWithChainID(card.ChainID, card.ID);
    }
}
