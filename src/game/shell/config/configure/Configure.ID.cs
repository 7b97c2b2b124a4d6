namespace OrvoGame;

public static partial class Configure
{
    public static class ID
    {
        /// <summary>The game's id at the services. The stand-ins take any, so noughts will do.</summary>
        public static string ProductionID => Deployment.Get("PRODUCT_ID", "000000000000000000000000");

        /// <summary>The game's page in the store.</summary>
        public static string AppUrl => Deployment.Get("APP_URL");
        public static readonly string GoogleClientID = Deployment.Get("GOOGLE_CLIENT_ID");
        public static readonly string AppsflyerDevKey = Deployment.Get("APPSFLYER_DEV_KEY");
    }
}
