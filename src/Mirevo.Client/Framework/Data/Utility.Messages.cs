using Google.Protobuf;

namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>Reads a file that contains a single message.</summary>
    /// <returns>Null if the data is damaged, which is logged.</returns>
    public static T? LoadPbRes<T>(byte[]? bytes) where T : class, IMessage<T>, new()
    {
        if (bytes == null)
            return null;
        try
        {
            var message = new T();
            message.MergeFrom(bytes);
            return message;
        }
        catch (Exception exception)
        {
            Log.Error($"{typeof(T).Name} can't be read from {bytes.Length} bytes: {exception.Message}");
            return null;
        }
    }

    public static byte[]? SavePbRes<T>(T? data) where T : class, IMessage<T> => data?.ToByteArray();

    public static T JsonCopy<T>(T obj) => (T)RecordJson.Read(RecordJson.Write(obj), typeof(T))!;

    public static T[]? JsonCopy<T>(T[]? obj) => obj == null ? null : Array.ConvertAll(obj, JsonCopy);

    public static object? JsonCopyObject(object? obj) =>
        obj == null || obj.GetType().IsPrimitive ? obj : RecordJson.Read(RecordJson.Write(obj), obj.GetType());
}
