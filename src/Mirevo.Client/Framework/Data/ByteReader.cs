using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Reads lines, "key = value" pairs and CSV records from UTF-8 data.</summary>
public class ByteReader(byte[]? bytes)
{
    const string LineBreakMark = "\\n";

    /// <summary>The record that <see cref="ReadCSV"/> returned last.</summary>
    static readonly List<string> _mTemp = [];

    readonly byte[] _buffer = bytes ?? EmptyArray<byte>.Get;

    /// <summary>Starts after the byte order mark, if there is one.</summary>
    int _offset = bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0;

    public ByteReader(TextAsset asset) : this(asset.Bytes) { }

    public bool canRead => _offset < _buffer.Length;

    /// <summary>Throws if the file can't be read.</summary>
    public static ByteReader Open(string path) => new(File.ReadAllBytes(path));

    public static string ReadLine(byte[] buffer, int start, int count) => Encoding.UTF8.GetString(buffer, start, count);

    /// <param name="skipEmptyLines">Also skips all other control characters before the line, such as tabs.</param>
    /// <returns>Null at the end.</returns>
    public string? ReadLine(bool skipEmptyLines = true)
    {
        while (skipEmptyLines && canRead && _buffer[_offset] < ' ')
            _offset++;
        if (!canRead)
            return null;
        var start = _offset;
        var length = _buffer.AsSpan(start).IndexOf((byte)'\n');
        if (length < 0)
            length = _buffer.Length - start;
        _offset = start + length + 1;
        return ReadLine(_buffer, start, length).Trim('\r');
    }

    /// <summary>Later lines win. Comments and lines without key or value are ignored.</summary>
    public void ReadDictionary(IDictionary<string, string> dict)
    {
        while (ReadLine() is { } line)
            if (TrySplit(line, out var key, out var value))
                dict[key] = value;
    }

    /// <summary>Keeps the order. Comments and lines without a key or value are added as a whole, with an empty key.</summary>
    public void ReadKeyValueList(IList<KeyValuePair<string, string>> list, bool skipEmptyLine)
    {
        while (ReadLine(skipEmptyLine) is { } line)
            list.Add(TrySplit(line, out var key, out var value) ? new(key, value) : new("", line));
    }

    /// <summary>Like <see cref="ReadKeyValueList"/>, but only keeps the last line without a key.</summary>
    public void ReadKeyValueDictionary(IDictionary<string, string> dic, bool skipEmptyLine)
    {
        while (ReadLine(skipEmptyLine) is { } line)
        {
            if (TrySplit(line, out var key, out var value))
                dic[key] = value;
            else
                dic[""] = line;
        }
    }

    /// <summary>Reads the next record. Quoted fields can contain commas, doubled quotes and line breaks.</summary>
    /// <returns>A list that is valid until the next call, or null at the end.</returns>
    public List<string>? ReadCSV()
    {
        _mTemp.Clear();
        var line = "";
        var fieldStart = 0;
        var isQuoted = false;
        while (ReadLine(skipEmptyLines: !isQuoted) is { } next)
        {
            next = next.Replace(LineBreakMark, "\n");
            line = isQuoted ? $"{line}\n{next}" : next;
            for (var i = fieldStart; i < line.Length; i++)
            {
                if (line[i] == ',' && !isQuoted)
                {
                    _mTemp.Add(line[fieldStart..i]);
                    fieldStart = i + 1;
                }
                else if (line[i] == '"' && !isQuoted)
                {
                    isQuoted = true;
                    fieldStart = i + 1;
                }
                else if (line[i] == '"' && i + 1 < line.Length && line[i + 1] == '"')
                {
                    i++;
                }
                else if (line[i] == '"')
                {
                    isQuoted = false;
                    _mTemp.Add(line[fieldStart..i].Replace("\"\"", "\""));
                    if (i + 1 == line.Length)
                        return _mTemp;
                    if (line[i + 1] == ',')
                        fieldStart = ++i + 1;
                }
            }
            if (isQuoted && fieldStart < line.Length)
                continue;
            if (fieldStart < line.Length)
                _mTemp.Add(line[fieldStart..]);
            return _mTemp;
        }
        return null;
    }

    static bool TrySplit(string line, out string key, out string value)
    {
        key = value = "";
        if (line.StartsWith("//", StringComparison.Ordinal))
            return false;
        var parts = line.Split('=', 2, StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length != 2)
            return false;
        key = parts[0].Trim();
        value = parts[1].Trim(' ', '\t').Replace(LineBreakMark, "\n");
        return true;
    }
}
