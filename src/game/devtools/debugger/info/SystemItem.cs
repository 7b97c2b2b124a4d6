/*
 * Lists facts about the machine, its system and its battery on one debugger page. The rows mix the
 * runtime's own answers with those of Hardware.Machine and Hardware.Battery, where ?. makes a
 * missing source read as null. Location, sensors and vibration are fixed at false.
 */
using System.Runtime.InteropServices;
using GameSDK;

namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerInfo
{
    public sealed class SystemItem : ScrollableDebuggerDrawItem
    {
        /// <summary>
        /// An empty device id is turned into null. An unknown processor falls back to the system's
        /// architecture, such as X64. P1 multiplies by 100, so the battery level has to be a
        /// fraction: 0.5 shows as 50 percent.
        /// </summary>
        private static readonly InfoRow[] Rows =
        [
            new("Device Unique ID:", () => GameLuidManager.Luid is { Length: > 0 } id ? id : null),
            new("Device Name:", () => Environment.MachineName),
            new("Device Type:", () => "Desktop"),
            new("Device Model:", () => Hardware.Machine?.Model),
            new("Processor Type:", () => Hardware.Machine?.Processor ?? RuntimeInformation.OSArchitecture.ToString()),
            new("Processor _count:", () => Environment.ProcessorCount),
            new("Processor Frequency:", () => Hardware.Machine?.Megahertz, "{0} MHz"),
            new("System Memory Size:", () => Hardware.Machine?.MemoryMegabytes, Megabytes),
            new("Operating System Family:", () => AppInfo.Platform),
            new("Operating System:", () => RuntimeInformation.OSDescription),
            new("Battery Status:", () => Hardware.Battery?.Status),
            new("Battery Level:", () => Hardware.Battery?.Level, "{0:P1}"),
            new("Supports Audio:", () => Host.Setup.Speakers is not null),
            new("Supports Location Service:", () => false),
            new("Supports Accelerometer:", () => false),
            new("Supports Gyroscope:", () => false),
            new("Supports Vibration:", () => false),
        ];

        protected override void OnDrawScrollable() => DrawSection("System Information", Rows);
    }
}
