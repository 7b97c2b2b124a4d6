/*
 * Looks up the social page's link afresh on each read.
 */
namespace OrvoGame;

public static partial class Configure
{
    public static class FaceBook
    {
        public static string URL => Deployment.Get("SOCIAL_URL");
    }
}
