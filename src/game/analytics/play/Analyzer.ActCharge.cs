/*
 * Reports a charge from start to success, failure or cancel, with id and price leading those
 * payloads. Start and success go on to Attribution after Send; failure and cancel do not.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActCharge
    {
        private const string Name = "act_charge";

        public static void StartCharge(int id, decimal price)
        {
            Send(Name, "start_charge", $"{id}_{price}");
            Attribution.Checkout(id, price);
        }

        public static void SuccessCharge(int id, decimal price)
        {
            Send(Name, "success_charge", $"{id}_{price}");
            Attribution.Purchase(id, price);
        }

        /// <summary>
        /// The error text comes last, so underscores in it do not disturb id and price.
        /// </summary>
        public static void FailCharge(int id, decimal price, string error) =>
            Send(Name, "fail_charge", $"{id}_{price}_{error}");

        public static void CancelCharge(int id, decimal price) => Send(Name, "cancel_charge", $"{id}_{price}");

        /// <summary>
        /// Writes the day first, although state is the first parameter.
        /// </summary>
        public static void DailyBundle(string state, int day) => Send(Name, "daily_bundle", $"{day}_{state}");
    }
}
