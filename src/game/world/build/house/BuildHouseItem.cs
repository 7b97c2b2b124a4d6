/*
 * Runs one house: workers are added as sleepers or resters, hidden inside, and brought back to the
 * door when they leave. Sleepers share one clock, Info.Time, which counts for the first in line;
 * when it reaches the sleep time that worker wakes and the next starts from zero. Forget is the
 * common way off the lists and also turns off the signs. Saved guests come back through the same
 * add methods as newcomers, but without the slide, sound or toast. Events tell the rest of the
 * world after the lists have changed.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Npc;

namespace OrvoGame.World.Build.Item;

/// <summary>Tired workers sleep here, one after the other; those for whom the camp has no room rest here.</summary>
public sealed class BuildHouseItem : BuildBaseItem
{
    private readonly NpcLayer _npcLayer;
    private readonly HouseGuests _sleepers;
    private readonly HouseGuests _resters;
    private readonly HouseSigns _signs;
    private readonly Metronome _second = new();
    /// <summary>
    /// Both counts of workers on their way are kept by callers, who must match each Inc with one
    /// Dec; a missed one would skew the choice of house from then on.
    /// </summary>
    private int _readySleepNpcCount;
    private int _readyRestNpcCount;
    private float _sleepTime;

    public BuildHouseItem(ElementBuildEntity entity, ElementInfo info)
        : base(entity)
    {
        Info = info.HouseInfo;
        _npcLayer = entity.GetWorld().GetNpcLayer();
        // The guest lists work on the id lists of the record itself, so whoever comes or goes is
        // noted for the save at once.
        _sleepers = new HouseGuests(Info.SleepList);
        _resters = new HouseGuests(Info.RestList);
        _signs = new HouseSigns(this, Picture);
        CalculateSleepTime();
    }

    public BuildHouseInfo Info { get; }

    /// <summary>Its best sleeper can be woken by watching an ad.</summary>
    public bool OffersAd { get; set; }

    public int GetSleepCount() => _sleepers.Count;

    public int GetRestCount() => _resters.Count;

    /// <summary>Those on their way here.</summary>
    public int GetReadyRestCount() => _readyRestNpcCount;

    public void IncReadySleepNpcCount() => _readySleepNpcCount++;

    public void DecReadySleepNpcCount() => _readySleepNpcCount--;

    public void IncReadyRestNpcCount() => _readyRestNpcCount++;

    public void DecReadyRestNpcCount() => _readyRestNpcCount--;

    public BaseNpc? GetRestFirstNpc(BaseNpc? except = null) => _resters.FirstBut(except);

    public BaseNpc? GetHighestLevelNpc() => _sleepers.HighestLevel;

    /// <summary>Seconds that one worker sleeps here.</summary>
    public float GetSleepTime() => _sleepTime;

    public float GetCurrentTime() => Info.Time;

    /// <summary>Seconds until the last sleeper wakes.</summary>
    public int GetRemainTime() => (int)Math.Max(_sleepTime * _sleepers.Count - Info.Time, 0);

    /// <summary>Seconds until one more would wake, behind all who are here or on their way.</summary>
    public float GetPredictTotalSleepTime() => _sleepTime * (_readySleepNpcCount + _sleepers.Count + 1) - Info.Time;

    /// <summary>
    /// The time already slept is kept, so a shorter sleep time can wake the first sleeper at the
    /// next counted second.
    /// </summary>
    public void CalculateSleepTime() => _sleepTime = TalentHelper.CalculateNpcEnduranceTime(Param);

    public void ApplySleep(BaseNpc npc, bool isNew)
    {
        // Read before the worker is moved to the door, since the slide starts from here.
        var from = npc.Position;
        BringToDoor(npc).Sleep();
        if (isNew)
            ShowEntering(npc, from);
        // A newcomer's callback runs when the shrinking ends, with sound and perhaps a toast; a
        // saved guest's runs at once and only shows the signs.
        _sleepers.Add(npc, isNew, isNew ? OnFallenAsleep : _signs.ShowSleep);
        EventManager.SendGuarded(new NpcSleepEvent(npc));
    }

    public void AddRestNpc(BaseNpc npc, bool isNew)
    {
        var from = npc.Position;
        BringToDoor(npc).Rest();
        if (isNew)
            ShowEntering(npc, from);
        _resters.Add(npc, isNew, isNew ? OnSatDown : ShowRest);
        EventManager.SendGuarded(new NpcRestEvent(npc));
    }

    public void RemoveRestNpc(BaseNpc npc)
    {
        // A worker who isn't a guest here is left alone: no move, no sound and no event.
        if (!Forget(npc))
            return;
        BringToDoor(npc).EndRest();
        PlayDoorSound();
        EventManager.SendGuarded(new NpcEndRestEvent(npc));
    }

    public bool AwakenFirst() => Awaken(_sleepers.First);

    public bool AwakenBest() => Awaken(_sleepers.HighestLevel);

    public void AwakenAll() => AwakenAll(0);

    /// <summary>The fewer workers there are, the longer they last after it.</summary>
    public void QuickSpeedAllByGem() => AwakenAll(Math.Clamp(21 - _npcLayer.GetNpcCount(), 0, 15));

    /// <summary>Takes a worker off the lists, and does nothing to the worker. False for a stranger.</summary>
    public bool Forget(BaseNpc? npc)
    {
        // The clock belongs to the first sleeper, so it restarts when that one goes and runs on
        // when a later one does. This must be tested before the removal, after which someone else
        // is first.
        if (npc == _sleepers.First)
            Info.Time = 0;
        var wasHere = _sleepers.Remove(npc) || _resters.Remove(npc);
        if (_sleepers.Count == 0)
            _signs.HideSleep();
        if (_resters.Count == 0)
            _signs.ShowRest(false);
        return wasHere;
    }

    public override void SetPosition(Vector2Int position) => Info.Position = position;

    public override void OnPushBuild(bool isNew)
    {
        // The saved order is kept, so Info.Time goes on counting for the first sleeper found.
        foreach (var npc in _sleepers.FindSaved(_npcLayer.Matcher))
            ApplySleep(npc, false);
        foreach (var npc in _resters.FindSaved(_npcLayer.Matcher))
            AddRestNpc(npc, false);
    }

    /// <summary>Everybody comes out, as tired as before.</summary>
    public override void OnPopBuild()
    {
        // Forget takes the first guest off, so the loop comes to an end. Endurance is left as it
        // was and no wake event is sent.
        while (_sleepers.First is { } npc && Forget(npc))
            BringToDoor(npc).Awake();
        while (_resters.First is { } npc && Forget(npc))
            BringToDoor(npc).EndRest();
    }

    public override void Tick(float deltaTime)
    {
        // The checks stop at an empty house, so the metronome only advances while somebody sleeps.
        // One worker wakes at a time, and waking sets the clock back to zero.
        if (_sleepers.Count > 0 && _second.Tick(deltaTime) && ++Info.Time >= _sleepTime)
            AwakenFirst();
    }

    public override void OnOffline(long seconds)
    {
        // With a sleep time of 60, a clock at 50 and 100 seconds away, 150 wakes the first, 90 the
        // second, and the third has slept 30. A double keeps long absences exact where a float
        // would round.
        var slept = (double)Info.Time + seconds;
        while (slept >= _sleepTime && AwakenFirst())
            slept -= _sleepTime;
        // Waking sets the clock to zero, so the remainder is written after the loop. If nobody is
        // left asleep it is dropped.
        if (slept > 0 && _sleepers.Count > 0)
            Info.Time = (float)slept;
    }

    public override void Dispose()
    {
        // Guests aren't brought out here, and their ids stay in the record.
        _signs.HideSleep();
        _signs.ShowRest(false);
        base.Dispose();
    }

    private static void PlayDoorSound() => AudioManager.PlaySound(Configure.Audio.World.NpcHouseActUri);

    /// <summary>
    /// The gem variant passes 21 less the number of workers, held between 0 and 15: 3 workers get
    /// 15 extra, 10 get 11, and 21 or more get none.
    /// </summary>
    private void AwakenAll(int extraEndurance)
    {
        while (_sleepers.First is { } npc)
            Awaken(npc, extraEndurance);
    }

    private bool Awaken(BaseNpc? npc, int extraEndurance = 0)
    {
        if (npc is null)
            return false;
        // The worker leaves the list and gets endurance before the event goes out, so listeners
        // who look for sleepers or read endurance see the new state.
        Forget(npc);
        Info.Time = 0;
        var work = BringToDoor(npc);
        work.Awake();
        work.SetEndurance(npc.MaxEndurance + extraEndurance);
        EventManager.SendGuarded(new NpcAwakeEvent(npc));
        PlayDoorSound();
        return true;
    }

    /// <summary>From where it stood into the middle of the house.</summary>
    private void ShowEntering(BaseNpc npc, Vector2 from)
    {
        // The worker is at the middle at once and only the picture slides there, in the same time
        // as the guest list takes to shrink it.
        npc.Position = GetBuild().Middle;
        npc.Actor.SlideFrom(from, HouseGuests.EnterTime);
    }

    private NpcWorkModule BringToDoor(BaseNpc npc)
    {
        // Who is on the way to bed when the world closes is put there, though the house may have gone first.
        if (GetBuild().IsAlive)
            npc.Position = GetBuild().Position;
        return npc.Work;
    }

    private void ShowRest() => _signs.ShowRest(true);

    private void OnSatDown()
    {
        ShowRest();
        PlayDoorSound();
    }

    private void OnFallenAsleep()
    {
        _signs.ShowSleep();
        PlayDoorSound();
        // The last worker to fall asleep sets off the big message; before that only the door is
        // heard.
        if (!_npcLayer.IsAllNpcSleep())
            return;
        AudioManager.PlaySound(Configure.Audio.World.AllNpcSleepUri);
        ToastHelper.ShowBig(Lang.Get(TextId.AllAsleep), new Vector2(0, 300), 0.2f);
    }
}
