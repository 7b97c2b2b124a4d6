/*
 * Tests the TCP client against a real listener on the loopback address. Connect opens a connection
 * and returns the server's end as a plain socket, through which a test sends raw bytes or hangs
 * up. What the client reports goes into _heard as words while the test ticks NetManager. Incoming
 * frames are a length of four bytes, lowest first, followed by the payload.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using OrvoFramework.Core.Net.Tcp;

namespace OrvoFramework.Tests.Core;

public sealed class NetManagerTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which the tests read back from LocalEndpoint.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly List<string> _heard = [];

    public NetManagerTests()
    {
        _listener.Start();
        NetManager.Codec = new Words();
        NetManager.RegisterMsgHandler<string>(_heard.Add);
        NetManager.OnServerConnectSucceeded += (_, _) => _heard.Add("open");
        NetManager.OnServerConnectFailed += (_, _) => _heard.Add("failed");
    }

    public void Dispose()
    {
        NetManager.Shutdown();
        _listener.Dispose();
    }

    [Fact]
    public void FramesArePutTogetherAndTakenApart()
    {
        using var peer = Connect();
        // The first cut falls inside the length, the second inside the payload ab, and the last
        // piece carries two whole frames more. The pauses help the pieces to arrive separately.
        foreach (var piece in (byte[][])
            [[2, 0], [0, 0, (byte)'a'], [(byte)'b', 1, 0, 0, 0, (byte)'c', 1, 0, 0, 0, (byte)'d']])
        {
            peer.Send(piece);
            Thread.Sleep(10);
        }
        TickUntil(() => _heard.Count == 4);
        Assert.Equal(["open", "ab", "c", "d"], _heard);
        peer.Close();
        TickUntil(() => _heard[^1] == "failed");
    }

    [Fact]
    public void ThePeersLastWordsAreHeardByWhoHangsUpOnTheLoss()
    {
        using var peer = Connect();
        NetManager.OnServerConnectFailed += static (_, _) => NetManager.DisConnect();
        peer.Send([1, 0, 0, 0, (byte)'z']);
        peer.Close();
        // No tick happens during this wait, so both the message and the loss are pending
        // afterwards. Were the loss reported first, its handler would hang up before z was heard.
        Assert.True(SpinWait.SpinUntil(static () => !NetManager.Connected, 30_000));

        TickUntil(() => _heard.Contains("failed"));

        Assert.Contains("z", _heard);
    }

    [Fact]
    public void APeerThatNobodyHearsHasToWait()
    {
        using var peer = Connect();
        peer.SendTimeout = 500;
        byte[] frame = [.. BitConverter.GetBytes(TcpConnection.LongestFrame), .. new byte[TcpConnection.LongestFrame]];
        // Without ticks nobody consumes the frames, so the client has to stop reading. The buffers
        // then fill up, Send blocks, and its timeout of 500 ms throws.
        Assert.Throws<SocketException>(() =>
        {
            for (var i = 0; i < 200; i++)
                peer.Send(frame);
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(TcpConnection.LongestFrame + 1)]
    public void ABadLengthClosesTheConnection(int length)
    {
        using var peer = Connect();
        peer.Send(BitConverter.GetBytes(length));
        TickUntil(() => _heard[^1] == "failed");
        Assert.False(NetManager.Connected);
        // Receiving 0 bytes means the other side has closed the connection.
        Assert.Equal(0, peer.Receive(new byte[1]));
    }

    [Fact]
    public void MessagesGoOutInOrderAndOneAnInterval()
    {
        using var peer = Connect();
        NetManager.Tick(1);
        NetManager.SendMsg("a");
        NetManager.SendMsg("b");
        var bytes = new byte[8];
        // These ticks add up to about 0.1 seconds, too little to release b; the buffer would have
        // room for both. Outgoing bytes are exactly what Encode returned, with no length in front.
        for (var ticks = 0; ticks < 10; ticks++, Thread.Sleep(5))
            NetManager.Tick(0.01f);
        Assert.Equal("a", Encoding.UTF8.GetString(bytes, 0, peer.Receive(bytes)));
        NetManager.Tick(0.2f);
        TickUntil(() => peer.Available > 0);
        Assert.Equal("b", Encoding.UTF8.GetString(bytes, 0, peer.Receive(bytes)));
    }

    [Fact]
    public void AConnectionThatWasLeftIsNotHeardInTheNext()
    {
        for (var i = 0; i < 300; i++)
        {
            _heard.Clear();
            using var peer = Connect();
            peer.Send([1, 0, 0, 0, (byte)'z']);
            peer.Close();
            // The varying pause lets the next connection begin at different moments of the old
            // one's end. The check sits in Connect, where a stray z or failed keeps the list from
            // ever being just open.
            Thread.SpinWait(i % 30 * 1000);
        }
    }

    [Fact]
    public void APortWithoutAServerFails()
    {
        // Read before Stop, while the listener is still bound.
        var port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        _listener.Stop();
        NetManager.Connect(IPAddress.Loopback, port);
        TickUntil(() => _heard is ["failed"]);
    }

    /// <summary>
    /// Tests the condition before each tick and fails after 30 seconds instead of hanging.
    /// </summary>
    private static void TickUntil(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 30);
            NetManager.Tick(0);
        }
    }

    private Socket Connect()
    {
        NetManager.Connect(IPAddress.Loopback, ((IPEndPoint)_listener.LocalEndpoint).Port);
        var peer = _listener.AcceptSocket();
        peer.ReceiveTimeout = 30_000;
        TickUntil(() => _heard is ["open"]);
        return peer;
    }

    private sealed class Words : BaseNetMsgCodec
    {
        public override byte[] Encode<T>(T netMsg) => Encoding.UTF8.GetBytes($"{netMsg}");

        public override object Decode(byte[] buffer) => Encoding.UTF8.GetString(buffer);
    }
}
