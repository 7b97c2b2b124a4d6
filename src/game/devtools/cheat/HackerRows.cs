/*
 * Builds the list of rows that the panel draws, each tying a title and starting texts to a cheat.
 * Create runs the four Add methods in turn, and these go through small helpers that pick the
 * title's language and append one entity to the shared list. The order of the calls is therefore
 * the order on the screen, and a row belongs to the section heading added last before it. Starting
 * texts are read while the list is built and not renewed here later.
 */
using GameSDK;
using OrvoGame.Http;

namespace OrvoGame;

/// <summary>The rows of the cheat panel, from top to bottom.</summary>
public sealed class HackerRows
{
    private readonly List<IHackerEntity> _rows = [];
    private readonly Func<string, bool> _hasLetters;

    private HackerRows(Func<string, bool> hasLetters) => _hasLetters = hasLetters;

    /// <param name="hasLetters">A title that can't be written gives way to its English one.</param>
    public static List<IHackerEntity> Create(Func<string, bool> hasLetters)
    {
        // The instance only serves to fill the list; the caller receives that very list and the
        // builder is dropped.
        var rows = new HackerRows(hasLetters);
        rows.AddSystem();
        rows.AddWorld();
        rows.AddProgress();
        rows.AddServices();
        return rows._rows;
    }

    private void AddSystem()
    {
        Section("System");
        Button("重启", "Restart", SystemCheats.OnRestartGame);
        Button("删档", "Delete the save", SystemCheats.OnDeleteArchive);
        // The argument is in seconds: 60 for a minute, 3600 for an hour, 86400 for a day.
        Button("离线1分钟", "1 minute offline", static () => SystemCheats.OnOffline(60));
        Button("离线5分钟", "5 minutes offline", static () => SystemCheats.OnOffline(300));
        Button("离线1小时", "1 hour offline", static () => SystemCheats.OnOffline(3600));
        Button("下一天", "1 day offline", static () => SystemCheats.OnOffline(86400));
    }

    private void AddWorld()
    {
        Section("Npc State");
        Button("查看Npc状态", "Print NPC states", NpcStatesReport.OnCheckNpcStates);
        Button("开关Npc状态显示", "Show or hide NPC states", NpcCheats.SwitchNpcStatesShow);

        Section("Element State");
        Button("开关物品产出时间", "Show or hide output timers", ElementCheats.ChangeElementStatesShow);

        Section("World");
        Button("解锁所有迷雾", "Lift all fog", WorldCheats.OnUnlockAllFog);
        Button("解锁所有死地", "Heal all dead land", WorldCheats.OnUnlockAllStone);
        Button("1111 祝福值", "1111 blessing", WorldCheats.OnBlessingValue1111);
        Button("漂浮物", "Floating items now", WorldCheats.OnTriggerFloating);
        Button("准备5合环境", "Set up a five-merge", ElementCheats.Add5MergeElements);

        Section("Practice grounds");
        Button("所有物品", "All things", static () => PracticeGround.Enter(PracticeGround.Things));
        Button("所有Npc", "All glims", static () => PracticeGround.Enter(PracticeGround.Glims));
        Button("地和雾", "All land", static () => PracticeGround.Enter(PracticeGround.Land));
        Button("战", "A fight", static () => PracticeGround.Enter(PracticeGround.Fight));

        Section("Element");
        // An id of -233 (ElementCheats.AllWithEffect) brings one of every element that has an
        // effect, whatever the count says.
        IdAndCount("物品", "Element", ElementCheats.OnAddElement);
        // The chain may hold NPCs too; the cheat sorts its members into elements and NPCs by their
        // ids.
        Number("合成链ID", "Chain ID", ElementCheats.OnAddElementByChainId);
        Button("清空所有物品", "Remove all elements", ElementCheats.OnDeleteAllElement);

        Section("Npc");
        IdAndCount("Npc", "Npc", NpcCheats.OnAddNpc);
        Button("增加所有Npc", "Add every NPC", NpcCheats.OnAddAllNpc);
        Button("清空所有Npc", "Remove all NPCs", NpcCheats.OnDeleteAllNpc);
        Button("所有NPC体力+1000", "Fill NPC endurance", NpcCheats.OnAddNpcEndurance1000);
        Button("清空所有NPC体力", "Empty NPC endurance", NpcCheats.OnClearAllNpcEndurance);

        Section("Loot Orb");
        IdAndCount("战利品球", "Orb", OrbCheats.OnAddOrb);
        // Ids and counts alternate: the sample text asks for 1 of 1371 and 2 of 1001901 in one
        // orb.
        LongText("战利品球列表", "Orb of id,count pairs", "1371,1,1001901,2", OrbCheats.OnAddOrbList);
        Button("清空战利品球", "Remove all orbs", OrbCheats.OnDeleteAllOrb);
        // Works on the element that has the focus and does nothing without one; the A key runs the
        // same cheat.
        Button("将选中的物品变为战利品球", "Selected element into an orb", OrbCheats.ChangeElementToOrb);
    }

    private void AddProgress()
    {
        Section("Player");
        Button("清空货币", "Empty currencies", PlayerCheats.OnClearCurrency);
        Button("所有货币+10000", "All currencies +10000", PlayerCheats.OnAddAllCurrency);
        Button("重置签到", "Reset the login reward", DailyCheats.OnRestDailyReward);
        Button("+100存钱罐积分", "Piggy bank +100", PlayerCheats.OnAddPiggyBankScore);

        Section("Home");
        // Each tuple is a field's starting text and its length; the fields reach the callback in
        // this order, stars before power.
        Pair("增加星和龙", "Stars, power", ("0", 4), ("0", 4), PlayerCheats.OnAddStarAndDragon);
        Button("增加10星星和巨龙之力", "Stars and power +10", PlayerCheats.OnAddKey1);
        // OnAddKey10 repeats the step of the row above ten times, 10 by 10, which makes the 100 of
        // the title.
        Button("增加100星星和巨龙之力", "Stars and power +100", PlayerCheats.OnAddKey10);
        Button("完成当前任务", "Complete current missions", MissionCheats.OnCompleteMission);
        Button("解锁全部关卡", "Unlock all levels", LevelCheats.OnUnlockAllLevel);
        Button("玩家体力+1000", "Energy +1000", PlayerCheats.OnAddPlayerPower1000);
        // The first field is the mission's slot and the second an id from the mission table. An id
        // that the table lacks changes nothing and logs a warning.
        Pair("任务", "Mission", ("1", 1), ("0", 9), MissionCheats.OnSetMission);

        Section("Buff");
        Talent("加成+", "Talent +", TalentCheats.OnAddTalent);
        Talent("加成-", "Talent -", TalentCheats.OnSubTalent);
        Talent("加成*", "Talent *", TalentCheats.OnMulTalent);
        Talent("加成/", "Talent /", TalentCheats.OnDivTalent);
        Button("重置加成", "Reset talents", TalentCheats.ResetTalent);

        Section("Level");
        Button("完成主任务", "Complete the level's goal", MissionCheats.OnCompleteLevelMission);
        // Stars count from 0 here: typing 0 completes slot 1, because slot 0 is the level's goal.
        Number("完成子任务", "Complete star", MissionCheats.OnCompleteLevelSubMission);
        Number("增加星级", "Chest stars +", LevelCheats.OnAddStarCount);
        Button("全部关卡满星", "Full stars in all levels", LevelCheats.OnAllLevelFullStar);
    }

    private void AddServices()
    {
        Section("SDK");
        Button("激励视频", "Rewarded video", SystemCheats.PlayRewardAd);
        // There is no callback, so the row only offers the text.
        LongText("Luid", "Luid", GameLuidManager.Luid, null);
        // Starts with the id in force when the rows are built, so the field shows the present
        // group before it is changed.
        Number("ABTest", "ABTest", SystemCheats.OnSetABTestID, $"{GameSDKManager.GetABTestID()}");

        Section("引导", "Guide");
        Button("关闭引导", "Switch the guide off", GuideCheats.OnSkipGuide);
        Number("引导ID", "Play guide ID", GuideCheats.PlayGuide);
        // Unlike the row above, this plays nothing now; it only writes the step into the guide
        // data for the next start.
        Number("设置启动引导", "Guide at start", GuideCheats.SetStartUpGuide);
        Button("开启所有功能", "Open every feature", GuideCheats.OpenAllFunc);

        Section("每日购买", "Calendar");
        Button("每日购买天数+1", "Deliver the next day", DailyCheats.OnDailyChargeAddOne);

        Section("每日任务", "Daily tasks");
        Button("完成每日任务", "Complete daily tasks", DailyCheats.OnCompleteDailyTasks);

        Section("通行证", "Pass");
        Number("积分+", "Points +", PassCheats.OnAddPassPoint);
        Button("刷新每日任务", "Draw new pass daily tasks", PassCheats.OnUpdateDailyTasks);
        Button("完成赛季每日任务", "Complete pass daily tasks", PassCheats.OnCompleteAllPassDailyTasks);
        Button("完成赛季任务", "Complete season tasks", PassCheats.OnCompleteAllPassSeasonTasks);

        Section("配置表检测", "Table checks");
        Button("检测Element表", "Check the Element table", TableChecks.CheckElement);
        Button("检测Fission表", "Check the Fission table", TableChecks.CheckFission);

        Section("HttpRequest");
        // Added without a helper, as LongText makes a different kind of entity. The field starts
        // with the present proxy.
        _rows.Add(new InputStringHacker1Entity(
            Title("设置代理并重启", "Proxy, restart"), HttpManager.GetProxy(), SystemCheats.OnSetProxy));
    }

    /// <summary>
    /// Decided once per title while the rows are built: where the font lacks the letters of 重启, the
    /// row reads Restart.
    /// </summary>
    private string Title(string title, string english) => _hasLetters(title) ? title : english;

    /// <summary>
    /// Without an English title the first one serves for both, which suits headings that are
    /// already in English.
    /// </summary>
    private void Section(string title, string? english = null) =>
        _rows.Add(new LineHackerEntity(Title(title, english ?? title)));

    private void Button(string title, string english, Action callback) =>
        _rows.Add(new ButtonHackerEntity(Title(title, english), callback));

    /// <summary>
    /// The text is what the field holds at first; callers leave it at 0 unless there is a present
    /// value to show.
    /// </summary>
    private void Number(string title, string english, Action<int> callback, string text = "0") =>
        _rows.Add(new InputHacker1Entity(Title(title, english), text, callback));

    private void LongText(string title, string english, string text, Action<string>? callback) =>
        _rows.Add(new InputStringHackerEntityList(Title(title, english), text, callback));

    /// <summary>
    /// The id gets the longer field, 9 against 4, and the count starts at 1, so that typing an id
    /// alone is enough.
    /// </summary>
    private void IdAndCount(string title, string english, Action<int, int> callback) =>
        Pair(title, english, ("0", 9), ("1", 4), callback);

    /// <summary>
    /// The four talent rows share these fields, a short one of 2 that starts at 1 and a longer one
    /// of 7 that starts at 0. Their order must match the callback's two parameters, as both are
    /// plain ints and the compiler can't tell them apart.
    /// </summary>
    private void Talent(string title, string english, Action<int, int> callback) =>
        Pair(title, english, ("1", 2), ("0", 7), callback);

    private void Pair(
        string title, string english, (string Text, int Length) first, (string Text, int Length) second,
        Action<int, int> callback) =>
        _rows.Add(new InputHacker2Entity(
            Title(title, english), first.Text, first.Length, second.Text, second.Length, callback));
}
