/*
 * Draws the environment page from one static table. The table holds delegates, not values, and
 * each draw calls them again, so that focus or reachability is that of the moment.
 */
using System.Runtime.InteropServices;

namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerInfo
{
    public sealed class EnvironmentItem : ScrollableDebuggerDrawItem
    {
        /// <summary>
        /// The order here is the order on the page. A bare string becomes a row through InfoRow's
        /// implicit conversion, and its value reads "n/a". Without a display IsFocused is null,
        /// which also gives "n/a" rather than False. The format "{0:N}" prints the module's id as
        /// 32 digits without hyphens.
        /// </summary>
        private static readonly InfoRow[] Rows =
        [
            new("Product Name:", () => AppInfo.Name),
            new("Company Name:", () => AppInfo.Company),
            new("Game Identifier:", () => AppInfo.PackageId),
            new("Orvo Framework Version:", () => OrvoConfigure.OrvoFrameworkVersion),
            new("Application Version:", () => AppInfo.Version),
            new("Tolvan Engine Version:", () => $"{AppInfo.Version} on {RuntimeInformation.FrameworkDescription}"),
            new("Platform:", () => RuntimeInformation.RuntimeIdentifier),
            new("System Language:", () => SystemLocale.Language),
            "Cloud Project Id:",
            new("Build Guid:", () => typeof(Debugger).Module.ModuleVersionId, "{0:N}"),
            new("Target Frame Rate:", () => Host.Clock.FramesPerSecond),
            new("Internet Reachability:", () => Host.Device.IsOnline ? "Reachable" : "NotReachable"),
            "Background Loading Priority:",
            new("Is Playing:", () => OrvoManager.IsStarted),
            "Splash Screen Is Finished:",
            new("Run In Background:", () => false),
            "Install Name:", "Install Mode:", "Sandbox Type:",
            new("Is Mobile Platform:", () => false),
            new("Is Console Platform:", () => false),
            new("Is Editor:", () => false),
            new("Is Focused:", () => Hardware.Display?.IsFocused),
            new("Is Batch Mode:", () => Host.Setup.DrawDevice is null),
        ];

        protected override void OnDrawScrollable() => DrawSection("Environment Information", Rows);
    }
}
