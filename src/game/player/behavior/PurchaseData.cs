/*
 * Keeps the number of successful purchases, the sum charged and the last charge id.
 * BehaviorCounter calls both changing methods, and only for a purchase that succeeded.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Behavior;

public sealed class PurchaseData : IArchiveInfo
{
    private int _purchaseSuccessCount;
    private double _totalCharge;
    /// <summary>
    /// Stays -1 until a first charge is recorded.
    /// </summary>
    private int _currentChargeId = -1;

    public int GetPurchaseSuccessCount() => _purchaseSuccessCount;

    public double GetTotalCharge() => _totalCharge;

    public int GetCurrentChargeID() => _currentChargeId;

    public void IncrementPurchaseSuccessCount() => _purchaseSuccessCount++;

    /// <summary>
    /// The id is replaced and the price added: after charges of 2.5 and 4 the total is 6.5 and the
    /// id is the second one.
    /// </summary>
    public void RecordCharge(int chargeId, double price)
    {
        _currentChargeId = chargeId;
        _totalCharge += price;
    }

    public void Encode(ArchiveEncoder encoder)
    {
        // The field names serve as save keys, underscore included, so keep the strings when
        // renaming a field.
        encoder.Write("_purchaseSuccessCount", _purchaseSuccessCount);
        encoder.Write("_totalCharge", _totalCharge);
        encoder.Write("_currentChargeId", _currentChargeId);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        _purchaseSuccessCount = decoder.Read("_purchaseSuccessCount", _purchaseSuccessCount);
        _totalCharge = decoder.Read("_totalCharge", _totalCharge);
        _currentChargeId = decoder.Read("_currentChargeId", _currentChargeId);
    }
}
