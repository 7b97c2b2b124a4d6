/*
 * Runs a unit's part in a job. StartWork stores a contract, GoToWork walks to its applicant,
 * RunWork begins it on arrival, and StopWork or CleanWork ends it. A contract alone means that the
 * job is accepted, and _isWorking is added once it has begun. Begin sends collecting and building
 * through BeginOnElement and the other kinds straight to Perform. Sleeping and resting take the
 * unit out of the layer and switch off its AI until it comes out.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace OrvoGame.World.Npc;

/// <summary>The worker's side of a job: its contract, its strength, its load, and its time in a house.</summary>
public sealed class NpcWorkModule(BaseNpc master) : NpcBaseModule(master)
{
    /// <summary>
    /// How far around the element an unforced collect looks for free land; a forced one uses the
    /// locater's FarRadius.
    /// </summary>
    private const int RoomRadius = 3;

    private WorkContract? _contract;
    /// <summary>
    /// Set once the contract has started and cleared by CleanWork. IsWorking asks for a matching
    /// state as well.
    /// </summary>
    private bool _isWorking;

    /// <summary>It looks for work by itself.</summary>
    public bool CanAutoWork { get; set; } =
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenNpcAutoWork);

    /// <summary>It stands about a little before the next job, unless it comes out of the save with a load.</summary>
    public bool NeedDaze { get; set; } = master.Info.CarryID == 0;

    public bool NeedWandering { get; set; } = master.Info.CarryID == 0;

    public bool IsSleeping { get; private set; }

    public bool IsResting { get; private set; }

    private GameWorld World => Master.GetWorld();

    public bool IsIndoors() => IsSleeping || IsResting;

    public bool IsTired() => Master.CurEndurance == 0;

    public bool IsCarrying() => Master.Info.CarryID != 0;

    /// <summary>At its job, not on the way there.</summary>
    public bool IsWorking() => _isWorking
        && (Master.IsFsmState(FsmStateName.Collect)
            || Master.IsFsmState(FsmStateName.Build)
            || Master.IsFsmState(FsmStateName.Attack));

    /// <summary>
    /// Once begun, the job counts as valid without asking the contract again.
    /// </summary>
    public bool IsValidContract() => _isWorking || _contract?.IsValid() == true;

    /// <summary>Free for a job, without being taken from anything.</summary>
    public bool CanWork() =>
        !IsValidContract() && !IsIndoors() && !IsTired() && !IsCarrying() && !NpcHelper.IsCrowded()
        && (Master.IsFsmState(FsmStateName.Idle)
            || (Master.IsFsmState(FsmStateName.Move) && !Master.Action.IsForceMove));

    public WorkContract? GetContract() => _contract;

    public WorkContentType GetContentType() => _contract?.ContentType ?? WorkContentType.None;

    /// <summary>
    /// Without a contract it answers with the unit's own position, so that there is no way to go.
    /// </summary>
    public Vector2 GetWorkPosition() => _contract?.Applicant switch
    {
        ElementMainEntity element => element.Middle,
        { } applicant => applicant.Position,
        null => Master.Position,
    };

    /// <summary>It runs when the player has sent it.</summary>
    public void GoToWork()
    {
        // ForceWork only decides whether it runs. The walk itself is a forced move in either case,
        // so CanWork doesn't take the unit for free on its way.
        if (_contract is not null)
            Master.Action.MoveTo(GetWorkPosition(), _contract.Range, _contract.ForceWork, true, null);
    }

    public void StartWork(WorkContract contract)
    {
        _contract = contract;
        if (contract.ForceWork)
            Master.AI.Hurry();
    }

    /// <summary>It has arrived.</summary>
    public void RunWork()
    {
        Master.Action.StopMove();
        // The contract may have lapsed during the walk; then the order lets the worker go and
        // nothing begins.
        if (_contract is not { } contract || !IsValidContract())
        {
            StopWork();
            return;
        }
        NpcHelper.ShowNpcTalk(
            Master, contract.ForceWork ? Configure.Npc.TalkType.WorkForce : Configure.Npc.TalkType.Work);
        Begin(contract);
    }

    /// <summary>Who is on the way to bed when the world closes gets there at once.</summary>
    public void ImmediatelyRunSleepWork()
    {
        // Goes past RunWork, with no stop and no talk, so it checks the contract itself.
        if (_contract is { ContentType: WorkContentType.Sleep } contract && contract.IsValid())
            Begin(contract);
    }

    public void StopWork()
    {
        // The order must hear of it while _contract still leads there. CleanWork alone forgets the
        // contract without telling the order.
        _contract?.Order.FireWorker(Master);
        CleanWork();
    }

    public void CleanWork()
    {
        _contract = null;
        _isWorking = false;
        NeedDaze = NeedWandering = InstructionDataManager.Instance.IsNpcNormalPower();
        Master.Actor.ChangeToIdleState();
    }

    /// <summary>Stops at 255.</summary>
    public void SetEndurance(int value) => Master.Info.SetEndurance(value);

    public void ResetEndurance() => SetEndurance(Master.MaxEndurance);

    public void SetCarry(WeightItem? item)
    {
        // Null becomes ID 0, which IsCarrying reads as empty hands.
        Master.Info.SetCarry(item?.ID ?? 0, item?.Count ?? 0);
        Master.Actor.ShowCarry(Master.Info.CarryID);
    }

    public bool PushCarry(bool force) => IsCarrying() && PushCarry(Master.GetMapPosition(), force);

    /// <summary>Puts its load down.</summary>
    /// <param name="force">Also when the tile is taken: around it, or into an orb.</param>
    public bool PushCarry(Vector2Int tile, bool force)
    {
        // Unforced, it keeps its load and returns false when the tile is taken.
        if (!IsCarrying() || (!force && !World.GetElementLayer().IsEmptyPosition(tile)))
            return false;
        // Copied first, since the next line wipes both and the push still needs them.
        var (id, count) = (Master.Info.CarryID, Master.Info.CarryCount);
        // Cleared before the elements are pushed, so whatever the push sets off finds empty hands
        // and can't put the same load down twice.
        Master.Info.SetCarry(0, 0);
        var from = Master.Position + new Vector2(0, 1.2f);
        World.GetElementLayer().PushElementList(id, count, tile, true, true, from);
        Master.Actor.ShowCarry(0);
        Master.Action.StopMove();
        return true;
    }

    public void Sleep()
    {
        // Set before GoIn, so whatever the detaching sets off already finds it indoors.
        IsSleeping = true;
        GoIn();
    }

    public void Awake()
    {
        IsSleeping = false;
        ComeOut();
    }

    public void Rest()
    {
        IsResting = true;
        GoIn();
    }

    public void EndRest()
    {
        IsResting = false;
        ComeOut();
    }

    private void GoIn()
    {
        // The focus is given up while the unit is still in the layer, so it doesn't stay on one
        // that has gone in.
        if (Master == Master.GetLayer().GetFocusNpc())
            Master.GetLayer().SetFocusNpc(null);
        Master.GetLayer().DetachNpc(Master);
        Master.OnMoved();
        Master.AI.EnableAI(false);
    }

    private void ComeOut()
    {
        // A unit that is being merged doesn't return to the layer; only its flag for sleep or rest
        // has been cleared.
        if (Master.IsMerging)
            return;
        // It comes back at the position it still holds, and its scale, visibility and AI are
        // restored with it.
        Master.GetLayer().AttachNpc(Master, Master.Position);
        Master.Scale = Vector2.One;
        Master.SetActive(true);
        Master.AI.EnableAI(true);
        Master.Actor.Cheer();
    }

    private void Begin(WorkContract contract)
    {
        contract.Start();
        if (_contract != contract)
            return; // a listener has called it off
        // Must follow the check above: a job called off during Start has been through CleanWork,
        // and setting this earlier or regardless would mark the unit as working without it.
        _isWorking = true;
        // These two kinds need an ElementMainEntity as applicant, or the cast throws; the others
        // take what the contract has.
        if (contract.ContentType is WorkContentType.Collect or WorkContentType.Build)
            BeginOnElement(contract, (ElementMainEntity)contract.Applicant);
        else
            Perform(contract);
    }

    private void BeginOnElement(WorkContract contract, ElementMainEntity element)
    {
        var isCollect = contract.ContentType == WorkContentType.Collect;
        var tile = element.Location.Position;
        // An element that the player has in focus is left alone, and a collect needs free land
        // nearby. Otherwise the job is given back through StopWork.
        if (element == World.GetElementLayer().GetFocusElement() || (isCollect && !HasRoom(tile, contract.ForceWork)))
        {
            StopWork();
            return;
        }
        if (isCollect)
        {
            // Collecting is performed later, when a listener calls the callback. Building is
            // performed at once, and its event comes after.
            EventManager.SendGuarded(new NpcCollectEvent(Master, element, () => Perform(contract)));
        }
        else
        {
            Perform(contract);
            EventManager.SendGuarded(new NpcBuildEvent(Master));
        }
        Analyzer.CoreEntity.Work(element.ElementID, contract.ForceWork, World.GetStoneLayer().GetStoneKind(tile));
    }

    /// <summary>
    /// Only asks whether there is a free tile; the place found is neither kept nor reserved.
    /// </summary>
    private bool HasRoom(Vector2Int tile, bool isForced) =>
        World.GetElementLayer().Locater.FindRoom(tile, Vector2Int.One, isForced ? ElementLocater.FarRadius : RoomRadius)
            is not null;

    /// <summary>Work tires only in the camp.</summary>
    private void Perform(WorkContract contract)
    {
        // The cost is taken here and not when the contract starts, so a collect that never gets to
        // its callback costs no endurance.
        if (WorldHelper.IsCampWorld())
            Master.Info.DecEndurance(contract.Cost);
        contract.Perform();
    }
}
