using OrvoFramework.Core.Event;
using OrvoGame.GameState;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Rough;

/// <summary>
/// Knows what lives in the loaded world without asking its record: also what flies into a merge, and the workers that
/// a merge is about to bring. It follows the game through restarts.
/// </summary>
public sealed class Witness
{
    private readonly HashSet<ElementMainEntity> _lifted = [];
    private readonly List<MergeNpcEvent> _workerMerges = [];
    private ArchiveSystem? _game;
    private int _landedAt;
    private bool _isCombo;

    public Witness(TestPlayer player)
    {
        player.Stepped += Follow;
        Follow();
    }

    /// <summary>The game has started, and has forgotten all who listened to its events.</summary>
    public event Action? Started;

    /// <summary>Past the loading, and not yet quit.</summary>
    public static bool IsPlaying =>
        !Host.HasQuit && GameStateManager.GetCurrentState()?.StateType == GameStateType.Main;

    public static bool IsTouched => TouchSystem.Instance.IsTouched && Enumerable.Range(0, 4).Any(Host.Input.IsPressed);

    public IEnumerable<ElementMainEntity> Flying =>
        _lifted.Where(static thing => thing is { IsAlive: true, IsMerging: true });

    public List<ElementMainEntity> Things => [.. Stage.Things, .. Flying];

    /// <summary>The ids of workers that are booked and not yet seen.</summary>
    public IEnumerable<int> Unborn => _workerMerges
        .Where(IsUnderWay).SelectMany(static merge => merge.MergeResult).Where(WorldHelper.IsNpc);

    /// <summary>What is under way, the rarest first; null at rest.</summary>
    public string? Moment => Sight.Shown<ReadyUI>() is not null ? "change of world"
        : LevelManager.Info.DueReward is not null ? "reward"
        : WorldManager.GetWorld() is not { } world ? null
        : _workerMerges.Exists(IsUnderWay) ? "merge of workers"
        : Flying.Any() ? (_isCombo ? "combo" : "merge")
        : world.GetFogLayer().GetChunkList().Exists(Glance.IsLifting) ? "mist"
        : _lifted.Any(static thing => thing is { IsAlive: true, IsAttachLayer: false }) ? "drag"
        : world.GetMapLayer(WorldLayerType.Blessing).ChildCount > 0 ? "blessing"
        : null;

    private static bool IsUnderWay(MergeNpcEvent merge) =>
        merge.MergeList.Exists(static worker => worker is { IsAlive: true, IsMerging: true });

    private void Follow()
    {
        _lifted.RemoveWhere(static thing => !thing.IsAlive || thing.IsAttachLayer);
        _workerMerges.RemoveAll(static merge => !IsUnderWay(merge));
        if (!IsPlaying || _game == PlayerManager.ArchiveSys)
            return;
        _game = PlayerManager.ArchiveSys;
        _lifted.Clear();
        _workerMerges.Clear();
        EventManager.Register<MergeElementEvent>(_ => _landedAt = Host.Clock.Frame);
        EventManager.Register<DetachElementEvent>(OnLifted);
        EventManager.Register<MergeNpcEvent>(_workerMerges.Add);
        Started?.Invoke();
    }

    private void OnLifted(DetachElementEvent lifted)
    {
        _lifted.Add(lifted.Master);
        _isCombo = _landedAt == Host.Clock.Frame;
    }
}
