/*
 * Decodes TGA bytes into a Picture with colours multiplied by their alpha. One loop serves both
 * kinds, since plain data counts as a single run of all pixels. A refused header and bytes that
 * run out both end in InvalidDataException.
 */
namespace Mirevo.Engine;

/// <summary>Reads TGA pictures of 24 or 32 bits, plain or run-length packed.</summary>
static class TgaReader
{
    const int HeaderLength = 18, Plain = 2, Packed = 10, TopRowFirst = 0x20, RightColumnFirst = 0x10;

    public static Picture Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderLength || file[2] is not (Plain or Packed) || file[16] is not (24 or 32))
            throw new InvalidDataException("this is no picture of a known kind");
        var (width, height, bytes) = (file[12] | file[13] << 8, file[14] | file[15] << 8, file[16] / 8);
        var picture = Picture.OfFile(width, height);
        var at = HeaderLength + file[0];
        try
        {
            for (var i = 0; i < picture.Pixels.Length;)
            {
                var (count, repeats) = (picture.Pixels.Length, false);
                if (file[2] == Packed)
                {
                    repeats = file[at] > 127;
                    // The low seven bits hold the count less one: 130 repeats one colour three
                    // times, 2 is followed by three colours.
                    count = (file[at++] & 127) + 1;
                }
                for (var end = Math.Min(i + count, picture.Pixels.Length); i < end; i++)
                {
                    var alpha = bytes == 4 ? file[at + 3] : (byte)255;
                    // Row 0 is the bottom one, so a file that starts at the top is turned over:
                    // with height 4 its first row becomes 3.
                    var row = (file[17] & TopRowFirst) != 0 ? height - 1 - i / width : i / width;
                    var column = (file[17] & RightColumnFirst) != 0 ? width - 1 - i % width : i % width;
                    picture[column, row] = new ByteColor(file[at + 2], file[at + 1], file[at], alpha).Multiplied();
                    // A repeated colour is stored once, so it is passed only after its last pixel.
                    if (!repeats || i == end - 1)
                        at += bytes;
                }
            }
        }
        catch (IndexOutOfRangeException)
        {
            throw new InvalidDataException("the picture ends too early");
        }
        return picture;
    }
}
