using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Reads lines, "key = value" pairs and CSV records from UTF-8 data.</summary>
public class ByteReader(byte[]? bytes)
{
    const string LineBreakMark = "\\n";

    /// <summary>The record that <see cref="ReadCSV"/> returned last.</summary>
    static readonly List<string> mTemp = [];

    readonly byte[] mBuffer = bytes ?? EmptyArray<byte>.Get;

    /// <summary>Starts after the byte order mark, if there is one.</summary>
    int mOffset = bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0;

    public ByteReader(TextAsset asset) : this(asset.Bytes) { }

    public bool canRead => mOffset < mBuffer.Length;

    /// <summary>Failures reach the caller.</summary>
    public static ByteReader Open(string path) => new(File.ReadAllBytes(path));

    public static string ReadLine(byte[] buffer, int start, int count) => Encoding.UTF8.GetString(buffer, start, count);

    /// <param name="skipEmptyLines">Also skips all other control characters before the line, such as tabs.</param>
    /// <returns>Null at the end.</returns>
    public string? ReadLine(bool skipEmptyLines = true)
    {
        while (skipEmptyLines && canRead && mBuffer[mOffset] < ' ')
            mOffset++;
        if (!canRead)
            return null;
        var start = mOffset;
        var length = mBuffer.AsSpan(start).IndexOf((byte)'\n');
        if (length < 0)
            length = mBuffer.Length - start;
        mOffset = start + length + 1;
        return ReadLine(mBuffer, start, length).Trim('\r');
    }

    /// <summary>Later lines win. Comments and lines without key or value are ignored.</summary>
    public void ReadDictionary(IDictionary<string, string> dict)
    {
        while (ReadLine() is { } line)
            if (TrySplit(line, out var key, out var value))
                dict[key] = value;
    }

    /// <summary>In their order. Comments and lines without key or value come whole, with an empty key.</summary>
    public void ReadKeyValueList(IList<KeyValuePair<string, string>> list, bool skipEmptyLine)
    {
        while (ReadLine(skipEmptyLine) is { } line)
            list.Add(TrySplit(line, out var key, out var value) ? new(key, value) : new("", line));
    }

    /// <summary>The same into a map, which so keeps only the last line without key.</summary>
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

    /// <summary>The next record. Quoted fields may hold commas, doubled quotes and line breaks.</summary>
    /// <returns>A list that is good until the next call, or null at the end.</returns>
    public List<string>? ReadCSV()
    {
        mTemp.Clear();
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
                    mTemp.Add(line[fieldStart..i]);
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
                    mTemp.Add(line[fieldStart..i].Replace("\"\"", "\""));
                    if (i + 1 == line.Length)
                        return mTemp;
                    if (line[i + 1] == ',')
                        fieldStart = ++i + 1;
                }
            }
            if (isQuoted && fieldStart < line.Length)
                continue;
            if (fieldStart < line.Length)
                mTemp.Add(line[fieldStart..]);
            return mTemp;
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
