using System.Buffers;
using System.Net.WebSockets;
using System.Text;

namespace Kroxy.Wire;

/// <summary>Whole text messages out of a WebSocket's fragments.</summary>
public static class SocketTexts
{
    /// <summary>Null when the other side closes, or sends more than so many bytes in one message.</summary>
    public static async Task<string?> ReceiveTextAsync(this WebSocket socket, int limit, CancellationToken cancel)
    {
        var bytes = new ArrayBufferWriter<byte>();
        while (true)
        {
            var fragment = await socket.ReceiveAsync(bytes.GetMemory(1024), cancel);
            bytes.Advance(fragment.Count);
            if (fragment.MessageType == WebSocketMessageType.Close || bytes.WrittenCount > limit) return null;
            if (fragment.EndOfMessage) return Encoding.UTF8.GetString(bytes.WrittenSpan);
        }
    }
}
