/*
 * Shows a bobbing bubble whose contents, name and resting place live in its LootOrbInfo, which the
 * methods here update as the orb changes. A tap runs OnClick, which lets HandOut dispatch each
 * item and take the placed ones off the record. The orb then either shows what is left through
 * LootOrbDisplay or, once empty, stops being alive. After a drag, OnMoved finds a free resting
 * place and writes it to the same record.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.World.LootOrb;

/// <summary>A bubble off the grid. A tap hands out all that finds room; the rest waits inside.</summary>
public sealed class LootOrbEntity : WorldBaseEntity
{
    private const float BobDepth = 0.15f;
    private const float BobTime = 2.5f;
    private const float FlightHeight = 32;

    /// <summary>Of the bubble, which floats above its place.</summary>
    internal static readonly Vector2 Size = new(1.5f, 2);

    private readonly LootOrbLayer _layer;
    private readonly SceneObject _ballTrans;
    private readonly Vector2 _ballPosition;
    private readonly LootOrbDisplay _display;
    /// <summary>
    /// Drawn once per orb, so that orbs at the same height still differ in depth and keep their
    /// order.
    /// </summary>
    private readonly float _depthShift = Host.Random.Range(-1f, 1f);
    private BaseMotion? _moveMotion;

    public LootOrbEntity(string name, SceneObject trans, LootOrbLayer layer, LootOrbInfo info)
        : base(name, trans)
    {
        Info = info;
        _layer = layer;
        IsAttachLayer = true;
        _ballTrans = FindChild("ball")!;
        // Read before the bobbing starts: StopMoveMotion returns the ball to this point, and
        // HandOut lets the items start from it.
        _ballPosition = _ballTrans.LocalPosition.AsVector2();
        _display = new LootOrbDisplay(FindChild("ball/element")!);
        _display.Show(info.GetSortedItemList());
        // Hidden first, because SetNameID shows the label again just for an id other than 0.
        SetActive("Canvas", false);
        SetNameID(info.NameID);
        SfxManager.PlayParticleSfx(
            FindChild("ball/aura"), Configure.Effect.World.OrbLevelUri.GetValueOrDefault(info.Quality), isLoop: true);
        Focus(false);
        PlayMoveMotion();
        EventManager.SendGuarded(new PushLootOrbEvent(this));
    }

    public LootOrbInfo Info { get; }

    protected override SceneObject TouchTarget => _ballTrans;

    /// <summary>A tap would hand out some of it: only things need room.</summary>
    public bool CanOpen() => Info.ItemList.Exists(item => ConfigManager.Element[item.ID] is not { } thing
        || _layer.GetWorld().GetElementLayer().Locater.FindRoom(GetMapPosition(), thing.Size) is not null);

    public override void Tick(float deltaTime) => _display.Tick(deltaTime);

    public override void OnClick()
    {
        if (!IsAlive)
            return;
        AudioManager.PlaySound(Configure.Audio.World.OrbClickUri);
        // Goes out before anything is handed out, even if nothing then finds room;
        // OpenLootOrbEvent follows after at least one item has left.
        EventManager.SendGuarded(new PreOpenLootOrbEvent(this));
        var above = Position + Vector2.UnitY;
        var gained = HandOut(above);
        // Nothing found room, so the orb keeps its contents and its current picture, and a later
        // tap can try again.
        if (gained.Count == 0)
            return;
        if (Info.ItemList.Count > 0)
            _display.Show(Info.GetSortedItemList());
        else
            IsAlive = false;
        WorldHelper.PlayOpenOrbAnimation(above);
        EventManager.SendGuarded(new OpenLootOrbEvent(this));
        Analyzer.CoreEntity.OrbGain(gained);
    }

    /// <summary>0 changes nothing.</summary>
    public void SetNameID(int nameID)
    {
        if (nameID == 0)
            return;
        Info.SetNameID(nameID);
        SetActive("Canvas", true);
        GetComponent<Label>("Canvas/Name")!.Text = Lang.Get(nameID);
    }

    /// <summary>Once, if the record asks for it.</summary>
    public void PlayShowSfx()
    {
        if (!Info.NeedShowSfx)
            return;
        SfxManager.PlayParticleSfx(_ballTrans, ResDefine.SfxWorld.EffOrbBeam);
        Info.SetNeedShowSfx(false);
    }

    public void Focus(bool enabled)
    {
        SetActive("highlight", enabled);
        SetActive("shadow", !enabled);
    }

    public void PlayMoveMotion()
    {
        // Drops the running bob and puts the ball back at rest, so that a repeated call neither
        // stacks two motions nor starts in mid-swing.
        StopMoveMotion();
        _moveMotion = MotionManager.ExecuteMotion(
            _ballTrans,
            MotionHelper.Sequence(isRepeat: true)
                .Move(BobTime, new Vector3(0, -BobDepth, 0), true)
                .Move(BobTime, new Vector3(0, BobDepth, 0), true)
                .Flush());
    }

    public void StopMoveMotion()
    {
        MotionManager.Abandon(_moveMotion);
        // Resets x and y to the resting place but keeps the current depth.
        _ballTrans.LocalPosition = new Vector3(_ballPosition, _ballTrans.Depth);
    }

    /// <summary>Up and out of sight. Nothing else changes.</summary>
    public void FlyAway()
    {
        SetActive("shadow", false);
        Tween.On(GetTransform()).Wait(0.5f)
            .Move(GetTransform().LocalPosition + new Vector3(0, FlightHeight, 0), 2, Ease.InCubic);
    }

    /// <summary>Comes to rest where it may, and is saved there.</summary>
    public void OnMoved()
    {
        var world = _layer.GetWorld();
        // Collects the areas to keep clear of: those that GetTaken returns for this record, and
        // one around each visible fog lock or seal.
        var taken = world.GetLootOrbInfo().GetTaken(Info);
        foreach (var sign in world.GetFogLayer().GetSignPlaces())
            taken.Add(LootOrbPlacement.Around(sign));
        // CheckOrbPosition handles the dropped point against the size of the world before FindRoom
        // looks for space around the taken areas. The record is written last, so it holds the
        // final place and not the point of release.
        Position = LootOrbPlacement.FindRoom(
            LootOrbPlacement.CheckOrbPosition(Position, world.Width, world.Height), taken);
        Info.SetPosition(Position);
    }

    public Vector2Int GetMapPosition() => _layer.GetWorld().GetTileIndexWithWorldPos(Position);

    public LootOrbLayer GetLayer() => _layer;

    public void PopSelf() => _layer.PopLootOrb(this);

    /// <summary>
    /// A tenth of the height, held between -10 and 10, plus the orb's own shift: at y = 35 the
    /// result lies between 2.5 and 4.5.
    /// </summary>
    protected override float GetZOrder(Vector2 position) => Math.Clamp(position.Y * 0.1f, -10, 10) + _depthShift;

    private List<int> HandOut(Vector2 toastPosition)
    {
        var tile = GetMapPosition();
        var start = Position + _ballPosition;
        var gained = new List<int>();
        // Remembers one item without room, so a single toast appears however many are left over.
        // The loop runs backwards, so it is the one nearest the front of the list.
        int? homeless = null;
        // Runs backwards because RemoveAt moves later items down; counting up would skip the item
        // after each one removed.
        for (var i = Info.ItemList.Count - 1; i >= 0; i--)
        {
            var item = Info.ItemList[i];
            switch (WorldLootOrbDataHandler.DispatchItem(tile, item, start))
            {
                case WorldLootOrbStateCode.Success:
                    gained.Add(item.ID);
                    Info.ItemList.RemoveAt(i);
                    break;
                // The item stays in the record and the loop goes on, since another item may be
                // smaller or need no room.
                case WorldLootOrbStateCode.NoPlace:
                    homeless = item.ID;
                    break;
            }
        }
        if (homeless is { } id)
            MiscHelper.ShowNoPlaceToast(toastPosition, ConfigManager.Element[id]?.Size);
        return gained;
    }
}
