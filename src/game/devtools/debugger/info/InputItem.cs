/*
 * Draws the input page from six static tables, top to bottom. Acceleration, mouse and keys, and
 * touches are plain sections; compass, gyroscope and location go through DrawSensor, which puts
 * two buttons above the rows. The delegates ask Host.Input again in each draw, so the page shows
 * the input of the moment.
 */
using OrvoFramework.Core.Log;

namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerInfo
{
    public sealed class InputItem : ScrollableDebuggerDrawItem
    {
        private static readonly InfoRow[] Acceleration =
            ["Acceleration:", "Acceleration Event _count:", "Acceleration Events:"];

        /// <summary>
        /// Nothing here asks a device: the first row is fixed at False, and the bare titles read
        /// "n/a". The same holds for Gyroscope and Location.
        /// </summary>
        private static readonly InfoRow[] Compass =
        [
            new("Enabled:", () => false),
            "Heading Accuracy:", "Magnetic Heading:", "Raw Vector:", "Timestamp:", "True Heading:",
        ];

        private static readonly InfoRow[] Gyroscope =
        [
            new("Enabled:", () => false),
            "Update Interval:", "Attitude:", "Gravity:", "Rotation Rate:", "Rotation Rate Unbiased:",
            "User Acceleration:",
        ];

        private static readonly InfoRow[] Location =
        [
            new("Is Enabled By User:", () => false),
            "Status:", "Horizontal Accuracy:", "Vertical Accuracy:", "Longitude:", "Latitude:", "Altitude:",
            "Timestamp:",
        ];

        /// <summary>
        /// Without a mouse position the first mouse row says False and the second "n/a". The
        /// wheel's steps are shown as the Y of a vector, so 2 steps read "(0, 2)".
        /// </summary>
        private static readonly InfoRow[] Summary =
        [
            new("Back Button Leaves App:", () => false),
            "Device Orientation:",
            new("Mouse Present:", () => Host.Input.Monitor.MousePosition is not null),
            new("Mouse Position:", () => Host.Input.Monitor.MousePosition),
            new("Mouse Scroll Delta:", () => new Vector2(0, Host.Input.Monitor.WheelSteps)),
            new("Any Key:", () => Host.Input.IsAnyDown),
            new("Any Key Down:", () => Host.Input.WentAnyDown),
            new("Input String:", () => Host.Input.Monitor.Typed),
            new("IME Is Selected:", () => Gui.IsTyping),
            "IME Composition Mode:", "Compensate Sensors:", "Composition Cursor Position:", "Composition String:",
        ];

        /// <summary>
        /// Touch Supported is null without a display and then reads "n/a". With no touches the last
        /// row is blank, not "n/a", because joining nothing gives an empty text rather than null.
        /// </summary>
        private static readonly InfoRow[] Fingers =
        [
            new("Touch Supported:", () => Hardware.Display?.HasTouch),
            new("Touch Pressure Supported:", () => false),
            new("Stylus Touch Supported:", () => false),
            new("Simulate Mouse With Touches:", () => false),
            new("Multi Touch Enabled:", () => Host.Input.IsMultiTouch),
            new("Touch _count:", () => Host.Input.Monitor.Touches.Count),
            new("Touches:", () => GetTouchesString(Host.Input.Monitor.Touches)),
        ];

        /// <summary>Position, step, raw position (which is the same), pressure and phase.</summary>
        public static string GetTouchString(Touch touch)
        {
            // A touch at (10, 20) that moved by (1, 0) gives "(10, 20), (1, 0), (10, 20), n/a" and
            // then its phase.
            var position = InfoRow.Text(touch.Position);
            return $"{position}, {InfoRow.Text(touch.Delta)}, {position}, {InfoRow.Missing}, {touch.Phase}";
        }

        /// <summary>
        /// Touches are parted by semicolons, since commas already part the fields within one.
        /// </summary>
        public static string GetTouchesString(IEnumerable<Touch> touches) =>
            string.Join("; ", touches.Select(GetTouchString));

        protected override void OnDrawScrollable()
        {
            DrawSection("Input Acceleration Information", Acceleration);
            DrawSensor("Compass", Compass);
            DrawSensor("Gyroscope", Gyroscope);
            DrawSensor("Location", Location);
            DrawSection("Input Summary Information", Summary);
            DrawSection("Input Touch Information", Fingers);
        }

        private static void DrawSensor(string name, InfoRow[] rows)
        {
            // The box stays open until the method returns, so both the buttons and the rows lie
            // inside it.
            using var section = Section($"Input {name} Information");
            // The single | is needed: with || a press of "Enable" would skip the call that draws
            // "Disable" in that frame. Either press only logs the warning; the rows stay as they
            // are.
            using (Gui.Row())
                if (Gui.Button("Enable", height: 30) | Gui.Button("Disable", height: 30))
                    OLogger.OWarning($"{name}: this machine has no such sensor.");
            DrawItems(rows);
        }
    }
}
