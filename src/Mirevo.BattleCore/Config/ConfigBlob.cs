using System.Text;

namespace Mirevo.BattleCore;

/// <summary>
/// The packaged battle data: one section per table row, named by the row's id, and the core's own tables, which no walk over the
/// rows meets. As a file: a mark, all texts once, then sections as numbers of texts.
/// </summary>
public sealed class ConfigBlob
{
    const uint Mark = 0x3142564D; // "MVB1"
    const int MostTexts = 1 << 20;

    /// <summary>Table rows in the order of the source.</summary>
    public List<ConfigSection> Rows { get; } = [];

    /// <summary>Tables that only the rules read.</summary>
    public ConfigSection Core { get; private set; } = new("core");

    /// <exception cref="InvalidDataException">The bytes are not such a file, or it is damaged.</exception>
    public static ConfigBlob Read(ReadOnlySpan<byte> bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes.ToArray()));
        try
        {
            if (reader.ReadUInt32() != Mark)
                throw new InvalidDataException("These bytes are no battle configuration.");
            var texts = new string[Count(reader, MostTexts)];
            for (var i = 0; i < texts.Length; i++)
                texts[i] = reader.ReadString();

            var blob = new ConfigBlob { Core = ReadSection(reader, texts) };
            for (var rows = Count(reader, MostTexts); rows > 0; rows--)
                blob.Rows.Add(ReadSection(reader, texts));
            return blob;
        }
        catch (Exception fault) when (fault is IOException or FormatException or ArgumentException or IndexOutOfRangeException)
        {
            throw new InvalidDataException("The battle configuration is damaged; build or download it again.", fault);
        }
    }

    public byte[] Write()
    {
        var texts = new OrderedDictionary<string, int>();
        var body = new MemoryStream();
        using (var writer = new BinaryWriter(body, Encoding.UTF8, leaveOpen: true))
        {
            WriteSection(writer, Core, texts);
            writer.Write7BitEncodedInt(Rows.Count);
            foreach (var row in Rows)
                WriteSection(writer, row, texts);
        }

        var file = new MemoryStream();
        using (var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true))
        {
            writer.Write(Mark);
            writer.Write7BitEncodedInt(texts.Count);
            foreach (var text in texts.Keys)
                writer.Write(text);
        }
        body.WriteTo(file);
        return file.ToArray();
    }

    static ConfigSection ReadSection(BinaryReader reader, string[] texts)
    {
        var section = new ConfigSection(texts[reader.Read7BitEncodedInt()]);
        for (var values = Count(reader, MostTexts); values > 0; values--)
            section.Set(texts[reader.Read7BitEncodedInt()], texts[reader.Read7BitEncodedInt()]);
        return section;
    }

    static void WriteSection(BinaryWriter writer, ConfigSection section, OrderedDictionary<string, int> texts)
    {
        writer.Write7BitEncodedInt(NumberOf(section.Name));
        writer.Write7BitEncodedInt(section.Keys.Count);
        foreach (var key in section.Keys)
        {
            writer.Write7BitEncodedInt(NumberOf(key));
            writer.Write7BitEncodedInt(NumberOf(section.Text(key)));
        }

        int NumberOf(string text)
        {
            if (!texts.TryGetValue(text, out var number))
                texts.Add(text, number = texts.Count);
            return number;
        }
    }

    static int Count(BinaryReader reader, int most)
    {
        var count = reader.Read7BitEncodedInt();
        return count >= 0 && count <= most ? count : throw new FormatException("A count is out of range.");
    }
}
