namespace Tolvan.Play;

public static class Scrolling
{
    private const float Reading = 0.6f;
    private const int LongestList = 80;
    private const float ToTheTop = 200;
    private const float Onward = -2;

    /// <summary>Turns the wheel from the top of the list in the middle of the screen, until that is in reach.</summary>
    /// <param name="goesOn">Asked before each turn.</param>
    /// <param name="list">One that is elsewhere.</param>
    public static void ScrollTo(this TestPlayer player, string widget, Func<bool> goesOn, string? list = null)
    {
        player.Wait(Reading);
        for (var turns = 0; turns < LongestList && Widgets.FindFree(widget) is null && goesOn(); turns++)
        {
            player.Wheel(Widgets.FindFree(list) ?? Hands.ScreenMiddle, turns == 0 ? ToTheTop : Onward);
            player.Wait(Reading);
        }
    }
}
