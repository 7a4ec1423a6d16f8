using Google.Protobuf.WellKnownTypes;

namespace Mirevo.LocalServer.Accounts;

/// <summary>Messages one after the other in a file.</summary>
static class RecordFile
{
    /// <summary>Adds a message with its length before it. Damage to it is noticed when it is read.</summary>
    public static void Write(Stream file, IMessage message) =>
        new BytesValue { Value = UnsafeByteOperations.UnsafeWrap(SaveSeal.Close(message.ToByteArray())) }.WriteDelimitedTo(file);

    /// <exception cref="InvalidDataException">It is cut off or damaged.</exception>
    public static T Read<T>(Stream file) where T : IMessage<T>, new()
    {
        try
        {
            var message = new T();
            message.MergeFrom(SaveSeal.Open(BytesValue.Parser.ParseDelimitedFrom(file).Value.ToByteArray()));
            return message;
        }
        catch (InvalidProtocolBufferException damage)
        {
            throw new InvalidDataException("It is damaged.", damage);
        }
    }

    /// <summary>One that can't be deleted takes up space, but costs nobody anything.</summary>
    public static void Delete(string path, Action<string> log)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"{path} can't be deleted: {error.Message}");
        }
    }
}
