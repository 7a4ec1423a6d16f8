using Google.Protobuf;

namespace Mirevo.Client.Social;

/// <summary>The private talks of an account, in a file that only its owner can read.</summary>
sealed class PrivateHistory
{
    const int DefaultLimit = 5;

    /// <summary>Bytes. So many lines were never written by the game.</summary>
    const long LongestFile = 32 << 20;

    static readonly PbResHolder<ChatHistoryMessage> _limits = new("Config/resbin/chathistorymessage.bin");

    readonly string _file, _own;
    readonly CSNtfHistoryChatMsg _kept;
    readonly KeptFile _writing;

    PrivateHistory(string own)
    {
        _own = own;
        // The id comes from a server, so it mustn't lead to other folders.
        _file = Path.Combine(Utility.PersistentDataPath, "ChatsFile", $"Chats_{string.Concat(own.Where(char.IsAsciiLetterOrDigit))}.bin");
        _kept = Read();
        _writing = new(_file, _kept.ToByteArray);
    }

    /// <summary>Of all talks, oldest first.</summary>
    public IReadOnlyList<CSNtfChat> Lines => _kept.Personal;

    /// <summary>Lines that are kept of each talk.</summary>
    static int Limit => _limits.Data?.Datas.FirstOrDefault(static row => row.ID == CHATTYPE.Personal)?.SaveClientLimit ?? DefaultLimit;

    public static PrivateHistory Of(string userId)
    {
        KeptFile.FinishAll(); // perhaps the last lines of the same player
        return new(userId);
    }

    public void Add(CSNtfChat line)
    {
        var partner = PartnerIn(line);
        var surplus = _kept.Personal.Count(other => PartnerIn(other) == partner) + 1 - Limit;
        for (var i = 0; i < _kept.Personal.Count && surplus > 0;)
            if (PartnerIn(_kept.Personal[i]) != partner)
                i++;
            else
            {
                _kept.Personal.RemoveAt(i);
                surplus--;
            }
        _kept.Personal.Add(line);
        Save();
    }

    public void Forget(string partner)
    {
        for (var i = _kept.Personal.Count - 1; i >= 0; i--)
            if (PartnerIn(_kept.Personal[i]) == partner)
                _kept.Personal.RemoveAt(i);
        Save();
    }

    /// <summary>Who is on the other side.</summary>
    public string PartnerIn(CSNtfChat line) => line.SenderId == _own ? line.RecverId : line.SenderId;

    void Save()
    {
        var folder = Path.GetDirectoryName(_file)!;
        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder); // the user's own folder is closed to others
            else
                Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Private messages can't be kept in {folder}: {exception.Message}");
            return;
        }
        _writing.Change();
    }

    CSNtfHistoryChatMsg Read()
    {
        try
        {
            if (!File.Exists(_file))
                return new();
            if (new FileInfo(_file).Length > LongestFile)
                throw new InvalidDataException("it is too long");
            var read = CSNtfHistoryChatMsg.Parser.ParseFrom(File.ReadAllBytes(_file));
            var sorted = read.Personal.OrderBy(static line => line.Timestamp).ToList();
            read.Personal.Clear();
            read.Personal.Add(sorted);
            return read;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The private messages in {_file} can't be read: {exception.Message}. The file is set aside.");
            SetAside();
            return new();
        }
    }

    void SetAside()
    {
        try
        {
            File.Move(_file, _file + ".broken", overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning(exception.Message);
        }
    }
}
