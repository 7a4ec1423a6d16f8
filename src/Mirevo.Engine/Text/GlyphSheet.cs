/*
 * Packs glyphs into one byte array at build time and finds them in it again at run time. Bake
 * writes an index first, with the measures of each face and the place of each character, and the
 * packed glyphs behind it. The constructor reads only that index into two dictionaries; Find later
 * goes to a place and unpacks a single glyph. GlyphStore asks its sheets before it draws a glyph
 * itself, so a null from Find sends it on to the next sheet or to a font. Writing and reading must
 * agree in order and type of the fields, because the data doesn't describe them.
 */
using System.IO.Compression;

namespace Mirevo.Engine;

/// <summary>
/// Glyphs drawn at build time, so that the game needs neither their fonts nor the time to draw them. Each is unpacked when first needed.
/// </summary>
public sealed class GlyphSheet : EngineObject
{
    const uint Mark = 0x3147564D; // "MVG1"

    readonly FiledBytes _glyphs;
    /// <summary>
    /// Counted in bytes from the beginning of the sheet, not of the glyphs. Find removes entries
    /// that turn out to be damaged.
    /// </summary>
    readonly Dictionary<(string Face, int Character), int> _places = [];
    readonly Dictionary<string, FaceMeasures> _measures = [];

    /// <exception cref="InvalidDataException">The data is damaged or something else.</exception>
    public GlyphSheet(byte[] data) : this(new FiledBytes(data), data) { }

    /// <summary>
    /// Both arguments must stand for the same bytes: places are checked against the length of the
    /// data here but used on the filed bytes in Find.
    /// </summary>
    GlyphSheet(FiledBytes glyphs, byte[] data)
    {
        _glyphs = glyphs;
        try
        {
            using var reader = new BinaryReader(new MemoryStream(data));
            if (reader.ReadUInt32() != Mark)
                throw new InvalidDataException("not a sheet of glyphs");
            for (var faces = reader.ReadInt32(); faces > 0; faces--)
            {
                var face = reader.ReadString();
                _measures[face] = ReadMeasures(reader);
                for (var count = reader.ReadInt32(); count > 0; count--)
                {
                    var character = reader.ReadInt32();
                    var place = reader.ReadInt32();
                    // Only the start of a glyph is checked here. One that ends too early is
                    // noticed when Find unpacks it.
                    if (place < 0 || place >= data.Length)
                        throw new InvalidDataException("a sheet of glyphs is cut short");
                    _places[(face, character)] = place;
                }
            }
        }
        catch (EndOfStreamException) { throw new InvalidDataException("a sheet of glyphs is cut short"); }
    }

    /// <summary>Draws both weights of a font for all characters of some texts.</summary>
    public static byte[] Bake(Font font, IEnumerable<string> texts)
    {
        // Space to tilde, 32 to 126, are included whatever the texts hold. The set drops
        // duplicates and keeps one order, on which the places below rely.
        var characters = new SortedSet<int>(Enumerable.Range(' ', 95));
        foreach (var text in texts)
            foreach (var rune in text.EnumerateRunes())
                if (rune.Value > ' ')
                    characters.Add(rune.Value);

        FontFace[] faces = [font.Face(false), font.Face(true)];
        var glyphs = new MemoryStream();
        // ToArray runs the query here and once, so the glyphs are complete before the index is
        // written. The places lie face by face, in the order of the characters.
        var places = faces.SelectMany(face => characters.Select(character =>
        {
            var place = (int)glyphs.Length;
            Write(glyphs, GlyphStore.Bake(face, character));
            return place;
        })).ToArray();

        // Numbers have a fixed size, so a trial index with offset 0 is as long as the final one.
        // If it takes 1000 bytes, a glyph at 40 among the glyphs gets the place 1040.
        var indexSize = (int)WriteIndex(0).Length; // the places in it count from the beginning of the sheet
        var index = WriteIndex(indexSize);
        // The index stream still stands at its end, so the glyphs are appended.
        glyphs.WriteTo(index);
        return index.ToArray();

        MemoryStream WriteIndex(int offset)
        {
            var stream = new MemoryStream();
            var writer = new BinaryWriter(stream);
            writer.Write(Mark);
            writer.Write(faces.Length);
            // Runs on through all faces, as the places do: with 95 characters the second face
            // begins at 95.
            var at = 0;
            foreach (var face in faces)
            {
                writer.Write(face.Name);
                WriteMeasures(writer, face, characters);
                writer.Write(characters.Count);
                foreach (var character in characters)
                {
                    writer.Write(character);
                    writer.Write(offset + places[at++]);
                }
            }
            return stream;
        }
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so the data is set before it is passed.
    /// </summary>
    internal static GlyphSheet Read(AssetFile file) => new(file.Filed(out var data), data);

    internal FaceMeasures? MeasuresOf(string face) => _measures.GetValueOrDefault(face);

    internal BakedGlyph? Find(string face, int character)
    {
        if (!_places.TryGetValue((face, character), out var place))
            return null;
        try
        {
            var stream = _glyphs.At(place);
            // The reader takes just the 12 bytes of the numbers from the stream, which leaves it
            // at the first packed byte.
            using var reader = new BinaryReader(stream, System.Text.Encoding.UTF8, leaveOpen: true);
            var (advance, left, top, width, height) =
                (reader.ReadSingle(), reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16());
            // Without a picture the field stays empty and nothing is unpacked. A negative product
            // from damaged data also ends here instead of failing outside the caught exceptions.
            var field = new byte[Math.Max(0, width * height)];
            if (field.Length > 0)
            {
                using var unpacked = new DeflateStream(stream, CompressionMode.Decompress, leaveOpen: true);
                unpacked.ReadExactly(field);
            }
            return new BakedGlyph(advance, left, top, width, height, field);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Error($"The baked glyph U+{character:X4} of {face} is damaged ({fault.Message}); the system's fonts are used.");
            // Later calls for this character return null at the lookup, so the error is logged
            // once and not at each request.
            _places.Remove((face, character));
            return null;
        }
    }

    static void WriteMeasures(BinaryWriter writer, FontFace face, SortedSet<int> characters)
    {
        // Each fitting character is tried with each other and itself, 100 of them giving 10,000
        // pairs. Only those with kerning are stored.
        var fitted = characters.Where(character => character < FaceMeasures.EndOfPairs).ToArray();
        var pairs = fitted.SelectMany(
            first => fitted.Select(second => (Pair: FaceMeasures.PairOf(first, second), Kerning: face.Kerning(first, second))))
            .Where(pair => pair.Kerning != 0).ToArray();
        writer.Write(face.Measures.Ascent);
        writer.Write(face.Measures.LineHeight);
        writer.Write(pairs.Length);
        foreach (var (pair, kerning) in pairs)
        {
            writer.Write(pair);
            writer.Write(kerning);
        }
    }

    static FaceMeasures ReadMeasures(BinaryReader reader)
    {
        var measures = new FaceMeasures(reader.ReadSingle(), reader.ReadSingle(), []);
        for (var count = reader.ReadInt32(); count > 0; count--)
            measures.Kerning[reader.ReadInt32()] = reader.ReadSingle();
        return measures;
    }

    static void Write(Stream stream, BakedGlyph glyph)
    {
        using var writer = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        writer.Write(glyph.Advance);
        writer.Write((short)glyph.Left);
        writer.Write((short)glyph.Top);
        writer.Write((short)glyph.Width);
        writer.Write((short)glyph.Height);
        // Find sees the width 0 and expects no packed bytes either.
        if (glyph.Width == 0)
            return;
        // Disposed on return, before the writer, which writes out the last packed bytes. They must
        // be in the stream by then, as its length is the place of the next glyph.
        using var packed = new DeflateStream(stream, CompressionLevel.SmallestSize, leaveOpen: true);
        packed.Write(glyph.Field);
    }
}
