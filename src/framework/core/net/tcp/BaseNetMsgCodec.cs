namespace OrvoFramework.Core.Net.Tcp;

/// <summary>A protocol's messages as bytes.</summary>
public abstract class BaseNetMsgCodec
{
    /// <summary>Goes out as it is: a length before it is the codec's matter.</summary>
    public abstract byte[] Encode<T>(T netMsg);

    /// <summary>The body of one frame; null drops it.</summary>
    public abstract object? Decode(byte[] buffer);
}
