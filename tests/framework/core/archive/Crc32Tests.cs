/*
 * Pins the checksums that Crc32.Calculate gives for known bytes, and its two answers to bad input:
 * 0 for a range outside the buffer, an exception for a range that is too short.
 */
using OrvoFramework.Core.Security;

namespace OrvoFramework.Tests.Core.Archive;

public sealed class Crc32Tests
{
    [Theory]
    [InlineData("6162636465", 0x7BF0FF0E)]
    [InlineData("6100626364", 0xDF0E0DF3)]
    [InlineData("61626364", 0x61626364)]
    [InlineData("616263646566", 0x8AF798AB)]
    public void StoredSavesKeepTheirChecksum(string bytes, uint expected)
    {
        // The FF on either side must not change the result, which shows that only the given range
        // is read.
        var buffer = Convert.FromHexString("FF" + bytes + "FF");
        Assert.Equal(expected, Crc32.Calculate(buffer, 1, buffer.Length - 2));
    }

    /// <summary>
    /// The last row would overflow if start and length were simply added.
    /// </summary>
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, -1)]
    [InlineData(2, 4)]
    [InlineData(1, int.MaxValue)]
    public void ARangeOutsideTheBufferGives0(int start, int length) =>
        Assert.Equal(0u, Crc32.Calculate([1, 2, 3, 4, 5], start, length));

    [Fact]
    public void TooFewBytesFailEvenWhenTheBufferGoesOn()
    {
        byte[] buffer = [0x61, 0x62, 0x63, 0x64, 0x65];
        Assert.ThrowsAny<Exception>(() => Crc32.Calculate(buffer, 0, 2));
        Assert.ThrowsAny<Exception>(() => Crc32.Calculate(buffer, 0, 0));
        Assert.NotEqual(0u, Crc32.Calculate([0x61, 0], 0, 2));
    }
}
