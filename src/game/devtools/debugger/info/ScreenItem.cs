/*
 * Shows the window and display on a debugger page, from one table handed to DrawSection. Rows
 * about the display go through Row, which yields null when Hardware.Display is null, while size,
 * orientation and safe area come from Host.Screen. The public methods turn resolutions and sleep
 * timeouts into the text of those rows.
 */
namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerInfo
{
    public sealed class ScreenItem : ScrollableDebuggerDrawItem
    {
        /// <summary>
        /// Not durations but markers: the sleep row picks one by IsKeptAwake, and
        /// GetSleepTimeoutDescription turns it into words.
        /// </summary>
        private const int NeverSleep = -1;
        private const int SystemSetting = -2;

        /// <summary>
        /// A square screen counts as portrait, since 800 &gt; 800 is false.
        /// </summary>
        private static readonly InfoRow[] Rows =
        [
            Row("Current Resolution", display => GetResolutionString(display.Current)),
            new("Screen Size", () => $"{Host.Screen.Width} x {Host.Screen.Height}"),
            new("Screen DPI", () => Hardware.Display?.Dpi, "{0:F2}"),
            new("Screen Orientation", () => Host.Screen.Width > Host.Screen.Height ? "Landscape" : "Portrait"),
            Row("Is Full Screen", display => display.IsFullScreen),
            Row("Full Screen Mode", ModeOf),
            Row(
                "Sleep Timeout",
                display => GetSleepTimeoutDescription(display.IsKeptAwake ? NeverSleep : SystemSetting)),
            Row("Cursor Visible", display => display.ShowsCursor),
            Row("Cursor Lock State", _ => "None"),
            "Auto Landscape _left", "Auto Landscape Right", "Auto Portrait", "Auto Portrait Upside Down",
            new("Safe Area", () => Host.Screen.SafeArea),
            Row("Support Resolutions", display => GetResolutionsString(display.Supported)),
        ];

        public static string GetResolutionString(Resolution resolution) =>
            $"{resolution.Width} x {resolution.Height} @ {resolution.RefreshRate}Hz";

        public static string GetResolutionsString(IEnumerable<Resolution> resolutions) =>
            string.Join("; ", resolutions.Select(GetResolutionString));

        /// <summary>
        /// Other numbers, such as 30, come out as plain text without a unit.
        /// </summary>
        public static string GetSleepTimeoutDescription(int seconds) => seconds switch
        {
            NeverSleep => "Never Sleep",
            SystemSetting => "System Setting",
            _ => InfoRow.Text(seconds),
        };

        protected override void OnDrawScrollable() => DrawSection("Screen Information", Rows);

        /// <summary>
        /// Tests and reads the same captured display, so read gets no null even if the property
        /// changes in between.
        /// </summary>
        private static InfoRow Row(string title, Func<DisplayInfo, object> read) =>
            new(title, () => Hardware.Display is { } display ? read(display) : null);

        /// <summary>
        /// Full screen wins if IsMaximised is set too.
        /// </summary>
        private static string ModeOf(DisplayInfo display) =>
            display.IsFullScreen ? "FullScreen" : display.IsMaximised ? "Maximised" : "Windowed";
    }
}
