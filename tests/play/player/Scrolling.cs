namespace Tolvan.Play;

public static class Scrolling
{
    private const float Reading = 0.6f;
    private const int LongestList = 80;
    private const float ToTheTop = 200;
    private const float Onward = -2;
    private const int FarStep = 10;

    /// <summary>More at once go farther than one isle each.</summary>
    private const int CalmStep = 3;

    /// <summary>Isles, which many notches at once may cross.</summary>
    private const int Far = 70;
    private const string Isle = "LevelSceneItem_";

    /// <summary>Turns the wheel from the top of the list in the middle of the screen, until that is in reach.</summary>
    /// <param name="goesOn">Asked before each turn.</param>
    /// <param name="list">One that is elsewhere.</param>
    public static void ScrollTo(this TestPlayer player, string widget, Func<bool> goesOn, string? list)
    {
        player.Wait(Reading);
        for (var turns = 0; turns < LongestList && Widgets.FindFree(widget) is null && goesOn(); turns++)
        {
            player.Wheel(Widgets.FindFree(list) ?? Hands.ScreenMiddle, turns == 0 ? ToTheTop : Onward);
            player.Wait(Reading);
        }
    }

    /// <summary>Along the way of isles, whose numbers tell in which direction it lies.</summary>
    /// <returns>Where a click enters it.</returns>
    public static string ScrollToIsle(this TestPlayer player, int index, Func<bool> goesOn)
    {
        var isle = $"{Isle}{index}/Content/ClickArea";
        player.Wait(Reading);
        for (var turns = 0; turns < LongestList && Widgets.FindFree(isle) is null && goesOn(); turns++)
        {
            var seen = Widgets.Shown().Where(static item => item.Name.StartsWith(Isle))
                .OrderBy(static item => Math.Abs(Hands.PlaceOf(item).Y - Hands.ScreenMiddle.Y))
                .Select(static item => int.Parse(item.Name[Isle.Length..])).FirstOrDefault(index);
            var step = Math.Abs(index - seen) > Far ? FarStep : CalmStep;
            var way = Math.Clamp(index - seen, -step, step);
            player.Wheel(Hands.ScreenMiddle, way != 0 ? way : turns % 2 == 0 ? 1 : -2); // it may be behind a button
            player.Wait(Reading);
        }

        return isle;
    }
}
