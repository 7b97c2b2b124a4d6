/*
 * Draws a debugger page on scene, paths, time, quality, rendering, shadows and a few other
 * settings. Most sections come from static tables of InfoRow, which OnDrawScrollable hands to
 * DrawSection in order. The readers in those tables are delegates, so a table can be built once
 * while its values come from Host and Hardware later. The quality section is drawn by hand because
 * it also takes input: it writes Hardware.Quality and _applyExpensiveChanges back while drawing.
 */
namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerInfo
{
    public sealed class OtherItem : ScrollableDebuggerDrawItem
    {
        /// <summary>
        /// Keeps at least one decimal and at most four: 2 gives 2.0 and 0.016667 gives 0.0167.
        /// </summary>
        private const string Seconds = "{0:0.0###}";

        /// <summary>
        /// GetNames sorts by value, and DrawQualityLevel takes a position in this array for the
        /// enum's value. That holds only while the members of DrawQuality count up from 0 without
        /// gaps or doubles.
        /// </summary>
        private static readonly string[] QualityNames = Enum.GetNames<DrawQuality>();

        /// <summary>
        /// A bare string converts to a row with a title and no reader. Readers return object, so
        /// numbers and booleans need a lambda to box them, whereas Paths can pass Path.GetTempPath
        /// as it is.
        /// </summary>
        private static readonly InfoRow[] Scene =
        [
            new("Scene _count:", () => 1),
            "Scene _count In Build Settings:",
            new("Active Scene Name:", () => nameof(StartScene)),
            "Active Scene Path:", "Active Scene Build Index:", "Active Scene Is Dirty:",
            new("Active Scene Is Loaded:", () => true),
            new("Active Scene Is Valid:", () => Host.Camera.Exists() && Host.RootCanvas.Exists()),
            new("Active Scene Root _count:", () => Host.Scene.Top.Count()),
        ];

        private static readonly InfoRow[] Paths =
        [
            new("Data Path:", () => AppContext.BaseDirectory),
            new("Persistent Data Path:", () => Host.Setup.Folders.Persistent),
            new("Content Path:", () => Host.Setup.Folders.Data),
            new("Temporary Cache Path:", Path.GetTempPath),
            "Console Log Path:",
        ];

        /// <summary>
        /// Rendered frames read 0 without a draw device and equal the clock's frame number with
        /// one.
        /// </summary>
        private static readonly InfoRow[] Time =
        [
            new("Time Scale", () => Describe(OrvoManager.TimeScale)),
            new("Realtime Since Startup", () => Host.Clock.RealSeconds, Seconds),
            new("Time Since Level Load", () => Host.Clock.Time, Seconds),
            new("Time", () => Host.Clock.Time, Seconds),
            "Fixed Time",
            new("Unscaled Time", () => Host.Clock.UnscaledTime, Seconds),
            "Fixed Unscaled Time",
            new("Delta Time", () => Host.Clock.Delta, Seconds),
            "Fixed Delta Time",
            new("Unscaled Delta Time", () => Host.Clock.UnscaledDelta, Seconds),
            "Fixed Unscaled Delta Time",
            new("Smooth Delta Time", () => Host.Clock.SmoothDelta, Seconds),
            new("Maximum Delta Time", () => Host.LongestFrame, Seconds),
            "Maximum Particle Delta Time",
            new("Frame _count", () => Host.Clock.Frame),
            new("Rendered Frame _count", () => Host.Setup.DrawDevice is null ? 0 : Host.Clock.Frame),
            "Capture Framerate", "In Fixed Time Step",
        ];

        /// <summary>
        /// The readers here return constants and ask nothing of the renderer, so a change to its
        /// settings must be carried over by hand.
        /// </summary>
        private static readonly InfoRow[] Rendering =
        [
            new("Active Color Space:", () => "Gamma"),
            new("Desired Color Space:", () => "Gamma"),
            "Max Queued Frames:", "Pixel Light _count:", "_master Texture Limit:",
            new("Anisotropic Filtering:", () => false),
            new("Anti Aliasing:", () => 0),
            "Soft Particles:", "Soft Vegetation:", "Realtime Reflection Probes:", "Billboards Face Camera Position:",
            "Resolution Scaling Fixed DPI Factor:", "Texture Streaming Enabled", "Texture Streaming Add All Cameras",
            "Texture Streaming Memory Budget", "Texture Streaming Renderers Per Frame",
            "Texture Streaming Max Level Reduction", "Texture Streaming Max File IO Requests",
        ];

        private static readonly InfoRow[] Shadows =
        [
            "Shadowmask Mode:", "Shadow Quality:", "Shadow Resolution:", "Shadow Projection:", "Shadow Distance:",
            "Shadow Near Plane Offset:", "Shadow Cascades:", "Shadow Cascade 2 Split:", "Shadow Cascade 4 Split:",
        ];

        private static readonly InfoRow[] Other =
        [
            "Blend Weights:",
            new("VSync _count:", () => Hardware.Display?.SwapInterval),
            "LOD Bias:", "Maximum LOD Level:", "Particle Raycast Budget:", "Async Upload Time Slice:",
            "Async Upload Buffer Size:", "Async Upload Persistent Buffer:",
        ];

        private static readonly InfoRow[] Web = ["Absolute URL:"];

        /// <summary>Outlives a restart. No level has a costly change, so each applies whole either way.</summary>
        private static bool _applyExpensiveChanges;

        /// <summary>
        /// Arms are tried from the top: 0 and below give Pause, 0.5 gives Slower, 2 gives Faster.
        /// What is left is exactly 1, or NaN, which fails all three comparisons.
        /// </summary>
        public static string GetTimeScaleDescription(float scale) => scale switch
        {
            <= 0 => "Pause",
            < 1 => "Slower",
            > 1 => "Faster",
            _ => "Normal",
        };

        protected override void OnDrawScrollable()
        {
            DrawSection("Scene Information", Scene);
            DrawSection("Path Information", Paths);
            DrawSection("Time Information", Time);
            DrawQualityLevel();
            DrawSection("Rendering Information", Rendering);
            DrawSection("Shadows Information", Shadows);
            DrawSection("Other Information", Other);
            DrawSection("Web Player Information", Web);
        }

        private static string Describe(float scale) => $"{InfoRow.Text(scale)} [{GetTimeScaleDescription(scale)}]";

        private static void DrawQualityLevel()
        {
            using var section = Section("Quality Level");
            DrawItem("Current Quality Level:", Hardware.Quality.ToString());
            // The toggle takes the old state and returns the new one, so a click would be lost if
            // the result were not stored.
            _applyExpensiveChanges =
                Gui.Toggle(_applyExpensiveChanges, "Apply expensive changes on quality level change.");
            // The grid takes the current level as an index and returns the chosen one, which is
            // assigned on each draw, clicked or not.
            Hardware.Quality = (DrawQuality)Gui.SelectionGrid((int)Hardware.Quality, QualityNames, perLine: 3);
        }
    }
}
