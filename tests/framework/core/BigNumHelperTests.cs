/*
 * Pins down how big integers are read from short text such as 1.5K, written back in that form,
 * scaled by a float and divided into a share. Reading and writing share one scale of suffixes but
 * are not exact opposites, as writing cuts digits off.
 */
using OrvoFramework.Helper;

namespace OrvoFramework.Tests;

public class BigNumHelperTests
{
    /// <summary>
    /// Fractions left after scaling are cut, so 0.0001K is 0. The last row expects the product
    /// rounded to single precision, whose steps are 8192 wide at that size.
    /// </summary>
    [Theory]
    [InlineData("12", "12")]
    [InlineData(" 42", "42")]
    [InlineData("-5", "-5")]
    [InlineData("1.5K", "1500")]
    [InlineData("999.999K", "999999")]
    [InlineData("2.5AA", "2500000000000000")]
    [InlineData("0.0001K", "0")]
    [InlineData("123456789K", "123456790528")]
    public void ReadsText(string text, string value) =>
        Assert.Equal(BigInteger.Parse(value), BigNumHelper.ToBigInt(text));

    [Theory]
    [InlineData("")]
    [InlineData("0.5")]
    [InlineData("-1K")]
    [InlineData("1.5k")]
    [InlineData("1A")]
    [InlineData("1K\n")]
    public void RefusesText(string text) => Assert.Throws<FormatException>(() => BigNumHelper.ToBigInt(text));

    [Theory]
    [InlineData("999", "999")]
    [InlineData("-2000", "-2000")]
    [InlineData("1001", "1.001K")]
    [InlineData("1000999", "1M")]
    [InlineData("1999999999", "1.999B")]
    [InlineData("123456789012345678", "123.456AA")]
    public void WritesShort(string value, string text) =>
        Assert.Equal(text, BigNumHelper.ToLetter(BigInteger.Parse(value)));

    /// <summary>
    /// AA stands for 10^15 and each later pair adds three zeros; ZZ comes 675 pairs on, hence 15 +
    /// 3 * 675 = 2040. Beyond it the number before the suffix grows.
    /// </summary>
    [Fact]
    public void TheScaleEndsAtZZ()
    {
        var last = BigInteger.Pow(10, 2040);
        Assert.Equal(last, BigNumHelper.ToBigInt("1ZZ"));
        Assert.Equal("1ZZ", BigNumHelper.ToLetter(last));
        Assert.Equal("1000ZZ", BigNumHelper.ToLetter(last * 1000));
    }

    [Theory]
    [InlineData("200", 1.5f, "300")]
    [InlineData("-200", 1.5f, "-300")]
    [InlineData("5000000", 2.5f, "12500000")]
    [InlineData("5000000", -2.5f, "-12500000")]
    public void Multiplies(string value, float factor, string product) =>
        Assert.Equal(BigInteger.Parse(product), BigNumHelper.Mul(BigInteger.Parse(value), factor));

    [Fact]
    public void DividesIntoAPart()
    {
        // The share has two decimals, and one above 1 is capped.
        Assert.Equal(0.33f, BigNumHelper.DivPercent(1, 3), 5);
        Assert.Equal(1f, BigNumHelper.DivPercent(5, 3));
    }
}
