/*
 * Sets the limits of zooming and of scrolling at the screen's edge; the preferred scale of 0.6
 * lies between the minimum and maximum.
 */
namespace OrvoGame;

public static partial class Configure
{
    public static class Camera
    {
        public const float PREFER_CAMP_CAMERA_SCALE = 0.6f;
        public const float MIN_WORLD_CAMERA_SCALE = 0.35f;
        public const float MAX_WORLD_CAMERA_SCALE = 1.45f;
        /// <summary>
        /// A fraction, so 0.1 means 10 percent.
        /// </summary>
        public const float WORLD_CAMERA_EDGE_MOVE_PERCENT = 0.1f;
        public const float WORLD_CAMERA_EDGE_MOVE_SPEED = 5;
    }
}
