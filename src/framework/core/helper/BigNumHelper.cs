/*
 * Turns big amounts into short text and back, and scales or compares them with floats. Both
 * directions rest on one list of letters, in which the entry at index i stands for 1000 to the
 * power i + 1. Reading splits the text by a regular expression and looks the letters up in a
 * dictionary built from that list. Text without letters is read as a plain integer.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace OrvoFramework.Helper;

/// <summary>The short text form of big amounts: 1.5K, 2M, 3.25AA, in steps of 1000 per letter.</summary>
public static partial class BigNumHelper
{
    private static readonly BigInteger _carryValue = 1000;
    private static readonly float _carryValueFloat = 1000f;
    private static readonly BigInteger _maxMulValue = 1000000;
    private static readonly string[] _letterList = CreateLetters();
    /// <summary>
    /// Static fields are set from top to bottom, and this one reads _carryValue and _letterList, so
    /// it must stay below them.
    /// </summary>
    private static readonly Dictionary<string, BigInteger> _letter2BigInt = CreateLetterValues();
    private static readonly Regex _regRule = NumberRule();

    public static BigInteger ToBigInt(string value)
    {
        // Text that doesn't match also gives empty letters and is then parsed whole: "-5" works,
        // while "1.5" throws a FormatException.
        var (number, letters) = ParseLetterRegex(value);
        return letters.Length == 0
            ? BigInteger.Parse(value, NumberStyles.Integer, CultureInfo.InvariantCulture)
            : FromLetters(number, letters);
    }

    public static bool TryToBigInt(string value, out BigInteger result)
    {
        var (number, letters) = ParseLetterRegex(value);
        if (letters.Length == 0)
            return BigInteger.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out result);
        result = FromLetters(number, letters);
        return true;
    }

    public static string ToLetter(BigInteger value)
    {
        // Negative amounts of whatever size leave here too, as plain digits.
        if (value < _carryValue)
            return value.ToString(CultureInfo.InvariantCulture);
        var digits = value.ToString(CultureInfo.InvariantCulture).Length;
        // 1234567 has 7 digits, so step is 2, thousandths is 1234 and the text is "1.234M". Beyond
        // the last letters the step stays put and the number in front grows.
        var step = Math.Min((digits - 1) / 3, _letterList.Length);
        var thousandths = value / BigInteger.Pow(_carryValue, step - 1);
        var whole = BigInteger.DivRem(thousandths, _carryValue, out var rest);
        var text = whole.ToString(CultureInfo.InvariantCulture);
        // The padding keeps the zeros behind the point: 1050 leaves a rest of 50, which becomes
        // "050" and then "1.05K".
        if (!rest.IsZero)
            text += "." + ((int)rest).ToString("000", CultureInfo.InvariantCulture).TrimEnd('0');
        return text + _letterList[step - 1];
    }

    public static (float number, string letters) ParseLetterRegex(string source)
    {
        // Group 2 is the fraction with its point, so the letters are in group 3.
        var match = _regRule.Match(source);
        return match.Success
            ? (float.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture), match.Groups[3].Value)
            : (0f, "");
    }

    public static bool IsDigitString(string value) => value.All(char.IsAsciiDigit);

    public static BigInteger Mul(BigInteger baseInteger, float factor)
    {
        if (Math.Abs(factor - 1f) < 1e-6f)
            return baseInteger;
        // Below these bounds the product stays under 1000000000 and fits an int. The cast drops
        // the fraction.
        if (BigInteger.Abs(baseInteger) < _maxMulValue && Math.Abs(factor) < _carryValueFloat)
            return (int)((int)baseInteger * factor);
        // Larger amounts are multiplied without turning them into floats: 2000000 by 1.5 is
        // 2000000 * 1 + 2000 * 500 = 3000000. Digits of the factor behind the third decimal are
        // dropped.
        var whole = MathF.Truncate(factor);
        var thousandths = (int)((factor - whole) * _carryValueFloat);
        return baseInteger * new BigInteger(whole) + baseInteger / _carryValue * thousandths;
    }

    /// <summary>
    /// The division is done in integers, so the result moves in steps of one percent: 1 of 3 gives
    /// 0.33. A zero divisor throws.
    /// </summary>
    public static float DivPercent(BigInteger dividend, BigInteger divisor) =>
        Math.Clamp((float)(dividend * 100 / divisor) * 0.01f, 0f, 1f);

    private static BigInteger FromLetters(float number, string letters)
    {
        if (!_letter2BigInt.TryGetValue(letters, out var unit))
            throw new FormatException($"unknown number letters : {letters}");
        // Three decimals survive: 1.5K becomes 1500 * 1000 / 1000 = 1500.
        return new BigInteger(number * _carryValueFloat) * unit / _carryValue;
    }

    private static string[] CreateLetters()
    {
        var letters = new List<string> { "K", "M", "B", "T" };
        for (var first = 'A'; first <= 'Z'; first++)
            for (var second = 'A'; second <= 'Z'; second++)
                letters.Add($"{first}{second}");
        return [.. letters];
    }

    private static Dictionary<string, BigInteger> CreateLetterValues()
    {
        var values = new Dictionary<string, BigInteger>(_letterList.Length);
        var value = BigInteger.One;
        // The value grows before it is stored, so K is 1000, T is 1000 to the fourth and AA, the
        // next entry, 1000 to the fifth.
        foreach (var letter in _letterList)
            values.Add(letter, value *= _carryValue);
        return values;
    }

    [GeneratedRegex(@"^([0-9]+(\.[0-9]+)?)([A-Za-z]{0,2})\z")]
    private static partial Regex NumberRule();
}
