/*
 * Evaluates a formula by recursive descent, with one method for each level of precedence. Sum
 * calls Product, then Signed, Power and Atom, and Atom returns to Sum for parentheses. They share
 * _rest, the text not yet read, which Next trims and peeks at and Take shortens. Faulty input ends
 * in a FormatException.
 */
using System.Globalization;

namespace Tolvan.Content.Glims;

/// <summary>The arithmetic inside braces: + - * / ^ ( ) over numbers and named values.</summary>
internal ref struct Formula(ReadOnlySpan<char> text, IReadOnlyDictionary<string, double> names)
{
    private ReadOnlySpan<char> _rest = text;

    public static string Evaluate(ReadOnlySpan<char> text, IReadOnlyDictionary<string, double> names)
    {
        var formula = new Formula(text, names);
        var value = formula.Sum();
        if (formula.Next() != '\0')
            throw new FormatException($"'{formula._rest}' is left over in {{{text}}}");
        // Catches what the arithmetic lets through, such as 1/0 or 0/0.
        if (!double.IsFinite(value))
            throw new FormatException($"{{{text}}} has no value");
        // Halves round away from zero: 2.5 gives 3 and -2.5 gives -3.
        return Math.Round(value, MidpointRounding.AwayFromZero).ToString("0", CultureInfo.InvariantCulture);
    }

    private double Sum()
    {
        var value = Product();
        // The loop groups from the left: 8-3-2 is 3. Product does the same, so 8/4*2 is 4.
        while (Next() is '+' or '-')
            value = Take() == '+' ? value + Product() : value - Product();
        return value;
    }

    private double Product()
    {
        var value = Signed();
        while (Next() is '*' or '/')
            value = Take() == '*' ? value * Signed() : value / Signed();
        return value;
    }

    private double Signed()
    {
        if (Next() != '-')
            return Power();
        Take();
        // The sign binds more loosely than the power, so -2^2 is -4.
        return -Signed();
    }

    private double Power()
    {
        var value = Atom();
        if (Next() != '^')
            return value;
        Take();
        // Reading the exponent through Signed allows 2^-1 and groups from the right: 2^3^2 is 2^9,
        // or 512.
        return Math.Pow(value, Signed());
    }

    private double Atom()
    {
        if (Next() == '(')
        {
            Take();
            var value = Sum();
            return Next() == ')' ? Take(value) : throw new FormatException("a ) is missing");
        }
        var length = 0;
        while (length < _rest.Length && (char.IsAsciiLetterOrDigit(_rest[length]) || _rest[length] == '.'))
            length++;
        // The word is empty when an operand is missing, as in "2+", and then normally fails as
        // neither name nor number. Names are tried before numbers. Exponents are not accepted, so
        // 1e3 fails unless it is a name.
        var word = _rest[..length].ToString();
        _rest = _rest[length..];
        if (names.TryGetValue(word, out var named))
            return named;
        return double.TryParse(word, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{word}' is neither a number nor {string.Join(", ", names.Keys)}");
    }

    private char Next()
    {
        _rest = _rest.TrimStart();
        return _rest.IsEmpty ? '\0' : _rest[0];
    }

    private char Take()
    {
        var taken = _rest[0];
        _rest = _rest[1..];
        return taken;
    }

    private double Take(double value)
    {
        Take();
        return value;
    }
}
