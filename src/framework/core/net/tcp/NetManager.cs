/*
 * Connects the game's tick with a TcpConnection that works on other threads. The connection's
 * callbacks only store a result code and queue received bodies; Tick reports the code, decodes and
 * dispatches the bodies and writes at most one queued message. The other collections are plain
 * ones without locks, so all calls belong on the thread that ticks. Codec has to be set before
 * Connect and stay set while connected, since SendMsg relies on it.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Threading.Channels;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Security;
using Channel = System.Threading.Channels.Channel;

namespace OrvoFramework.Core.Net.Tcp;

/// <summary>
/// Messages over one TCP connection. Handlers and callbacks run in the tick; nothing waits for the network.
/// </summary>
public static class NetManager
{
    private const int MostWaiting = 64;

    /// <summary>
    /// With 64 bodies waiting, the next write stays pending until Tick takes one out, and the
    /// connection reads no further frame meanwhile.
    /// </summary>
    private static readonly Channel<byte[]> RecvQueue = Channel.CreateBounded<byte[]>(MostWaiting);
    private static readonly Queue<byte[]> SendQueue = [];
    private static readonly Dictionary<uint, string> MsgId2Name = [];
    private static readonly Dictionary<Type, MsgListener> MsgHandlerDic = [];
    private static TcpConnection? _connection;
    /// <summary>
    /// Seconds since the last write, not a point in time.
    /// </summary>
    private static float _lastSendTime;
    private static ConnectedCode _connectedStateCode;

    /// <summary>A result waits until somebody listens for it; a later one takes its place.</summary>
    public static event Action<IPAddress, int>? OnServerConnectSucceeded;

    /// <summary>Also when the connection is lost.</summary>
    public static event Action<IPAddress, int>? OnServerConnectFailed;

    public static BaseNetMsgCodec? Codec { get; set; }

    /// <summary>The least seconds between two messages.</summary>
    public static float SendInterval { get; set; } = 0.2f;

    public static IPAddress Ip { get; private set; } = IPAddress.None;

    public static int Port { get; private set; }

    public static bool Connected => _connection is { IsOpen: true };

    public static bool Startup() => true;

    public static void Tick(float deltaTime)
    {
        Report(ConnectedCode.Failed, OnServerConnectFailed);
        Report(ConnectedCode.Succeeded, OnServerConnectSucceeded);
        while (RecvQueue.Reader.TryRead(out var body))
            Guard.Run(body, DispatchMsg);
        // With an interval of 0.2 and ticks of 0.1, two ticks after a write bring the sum to 0.2
        // and the third writes again. TryDequeue comes last, so a message leaves the queue only
        // when it can be written. Time also adds up while the queue is empty, so after a pause a
        // message needn't wait.
        if (_lastSendTime >= SendInterval && _connection is { CanWrite: true } && SendQueue.TryDequeue(out var bytes))
        {
            _connection.Write(bytes);
            _lastSendTime = 0;
        }
        else
            _lastSendTime += deltaTime;
    }

    /// <summary>
    /// Disconnects first, so that no body can arrive after the queue was emptied.
    /// </summary>
    public static void Shutdown()
    {
        DisConnect();
        ForgetPeer();
        MsgId2Name.Clear();
        MsgHandlerDic.Clear();
        OnServerConnectSucceeded = OnServerConnectFailed = null;
    }

    /// <summary>Ends the connection before it.</summary>
    public static void Connect(IPAddress ip, int port)
    {
        // Returns before DisConnect, so a connection that exists is kept.
        if (Codec is null)
        {
            OLogger.OError("NetManager.Codec is null");
            return;
        }
        DisConnect();
        ForgetPeer();
        (Ip, Port) = (ip, port);
        _connection = new TcpConnection(
            ip, port, static code => Interlocked.Exchange(ref _connectedStateCode, code),
            static body => RecvQueue.Writer.WriteAsync(body));
    }

    /// <summary>What wasn't sent yet is not for the next peer.</summary>
    public static void DisConnect()
    {
        // After Dispose the connection reports nothing more, so a late result can't overwrite the
        // None set below. Bodies already received stay and are still dispatched by the next tick,
        // unless Connect or Shutdown drops them.
        _connection?.Dispose();
        _connection = null;
        _connectedStateCode = ConnectedCode.None;
        SendQueue.Clear();
    }

    /// <summary>
    /// Files the type's name under its checksum for GetMsgNameById and adds the callback to the
    /// type's listener. A callback registered twice runs twice.
    /// </summary>
    public static void RegisterMsgHandler<T>(Action<T> callback)
    {
        var name = typeof(T).FullName!;
        MsgId2Name[Crc32.Calculate(name)] = name;
        MsgHandlerDic.TryAdd(typeof(T), new MsgListenerImpl<T>());
        ((MsgListenerImpl<T>)MsgHandlerDic[typeof(T)]).OnEvent += callback;
    }

    public static void UnRegisterMsgHandler<T>(Action<T> callback)
    {
        if (MsgHandlerDic.GetValueOrDefault(typeof(T)) is MsgListenerImpl<T> listener)
            listener.OnEvent -= callback;
    }

    /// <summary>
    /// Encodes at once, but the bytes wait for Tick. Without an open connection the message is
    /// dropped and not kept for later.
    /// </summary>
    public static void SendMsg<T>(T msg)
    {
        if (Connected)
            SendQueue.Enqueue(Codec!.Encode(msg));
        else
            OLogger.OInfo("Not Connected");
    }

    public static void SendMsg<T>()
        where T : new() => SendMsg(new T());

    public static bool GetMsgNameById(uint msgId, [NotNullWhen(true)] out string? msgName) =>
        MsgId2Name.TryGetValue(msgId, out msgName);

    /// <summary>What it said last is not taken for words of the next one.</summary>
    private static void ForgetPeer()
    {
        // Writes that waited for room move up as bodies are taken out, so the loop removes them as
        // well.
        while (RecvQueue.Reader.TryRead(out _))
            continue;
    }

    private static void Report(ConnectedCode code, Action<IPAddress, int>? callbacks)
    {
        // Takes the code and resets it in one step, so it is reported once and a newer one from
        // the other thread isn't lost. The reset comes before the callbacks, which may therefore
        // call Connect.
        if (callbacks is not null
            && Interlocked.CompareExchange(ref _connectedStateCode, ConnectedCode.None, code) == code)
            callbacks(Ip, Port);
    }

    private static void DispatchMsg(byte[] body)
    {
        if (Codec?.Decode(body) is { } msg)
            MsgHandlerDic.GetValueOrDefault(msg.GetType())?.Trigger(msg);
    }

    /// <summary>
    /// A base without a type parameter lets one dictionary hold the listeners of all message types.
    /// The cast in Trigger holds because listeners are looked up by the message's own type.
    /// </summary>
    private abstract class MsgListener
    {
        public abstract void Trigger(object msg);
    }

    private sealed class MsgListenerImpl<T> : MsgListener
    {
        public event Action<T>? OnEvent;

        public override void Trigger(object msg) => OnEvent?.Invoke((T)msg);
    }
}
