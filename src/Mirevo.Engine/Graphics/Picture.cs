using SkiaSharp;

namespace Mirevo.Engine;

/// <summary>
/// Pixels in memory. Row 0 is the bottom row, colours are multiplied by their alpha; only files have it the other way round.
/// </summary>
public sealed unsafe class Picture
{
    const int MostPixels = 1 << 26;

    public Picture(int width, int height) : this(width, height, new ByteColor[width * height]) { }

    public Picture(int width, int height, ByteColor[] pixels)
    {
        if (pixels.Length != width * height)
            throw new ArgumentException($"{pixels.Length} pixels don't fill {width} x {height}.");
        (Width, Height, Pixels) = (width, height, pixels);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Row by row from the bottom left.</summary>
    public ByteColor[] Pixels { get; }

    public ref ByteColor this[int x, int y] => ref Pixels[y * Width + x];

    /// <summary>Stands where a picture is damaged: seen at once, and harmless.</summary>
    public static Picture Placeholder()
    {
        var picture = new Picture(8, 8);
        for (var i = 0; i < picture.Pixels.Length; i++)
            picture.Pixels[i] = (i / 4 + i / 32) % 2 == 0 ? new ByteColor(242, 85, 79) : new ByteColor(11, 28, 44);
        return picture;
    }

    /// <summary>What its head says, without the time that decoding takes. None for TGA, and for what is no picture.</summary>
    internal static (int Width, int Height)? SizeOf(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return codec is { Info: { Width: > 0 and var width, Height: > 0 and var height } } && (long)width * height <= MostPixels
            ? (width, height) : null;
    }

    /// <summary>Reads PNG, JPEG, WebP, GIF (its first frame) and TGA.</summary>
    /// <exception cref="InvalidDataException">The file is damaged or something else.</exception>
    public static Picture Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null)
            return TgaReader.Read(file);
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var picture = OfFile(info.Width, info.Height);
        fixed (ByteColor* pixels = picture.Pixels)
        {
            var result = codec.GetPixels(info, (nint)pixels);
            if (result != SKCodecResult.Success)
                throw new InvalidDataException($"the picture is damaged ({result})");
        }
        picture.Flip();
        return picture;
    }

    /// <summary>An empty one of the size that a file claims to have.</summary>
    internal static Picture OfFile(int width, int height) => width > 0 && height > 0 && (long)width * height <= MostPixels
        ? new Picture(width, height)
        : throw new InvalidDataException($"the picture claims to be {width} x {height}");

    /// <summary>All frames of a moving picture, each decoded when it is asked for. A damaged one ends it.</summary>
    public static IEnumerable<Picture> DecodeFrames(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null)
            yield break;
        // Frames are often only what has changed: each is painted over the one before.
        using var canvas = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (var i = 0; i < Math.Max(1, codec.FrameCount); i++)
        {
            var prior = i > 0 && codec.FrameInfo[i].RequiredFrame == i - 1 ? i - 1 : -1;
            if (codec.GetPixels(canvas.Info, canvas.GetPixels(), new SKCodecOptions(i, prior)) != SKCodecResult.Success)
                yield break;
            yield return From(canvas);
        }
    }

    /// <summary>Takes over what was painted, top row first, as Skia keeps it.</summary>
    public static Picture From(SKBitmap painted)
    {
        var picture = new Picture(painted.Width, painted.Height);
        using var pixmap = painted.PeekPixels();
        fixed (ByteColor* pixels = picture.Pixels)
            pixmap.ReadPixels(new SKImageInfo(painted.Width, painted.Height, SKColorType.Rgba8888, SKAlphaType.Premul),
                (nint)pixels, painted.Width * 4);
        picture.Flip();
        return picture;
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    /// <param name="quality">0 to 100.</param>
    public byte[] ToJpeg(int quality = 80) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>A part of it. What lies outside stays clear.</summary>
    public Picture Part(int x, int y, int width, int height)
    {
        var part = new Picture(width, height);
        var (left, right) = (Math.Max(0, x), Math.Min(Width, x + width));
        for (var row = Math.Max(0, y); row < Math.Min(Height, y + height) && left < right; row++)
            Pixels.AsSpan(row * Width + left, right - left).CopyTo(part.Pixels.AsSpan((row - y) * width + left - x));
        return part;
    }

    public Picture Resized(int width, int height)
    {
        using var source = ToBitmap();
        using var resized = source.Resize(new SKImageInfo(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return From(resized);
    }

    /// <summary>A copy as Skia keeps it, top row first.</summary>
    public SKBitmap ToBitmap()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var rows = new Span<ByteColor>((void*)bitmap.GetPixels(), Pixels.Length);
        for (var row = 0; row < Height; row++)
            Pixels.AsSpan(row * Width, Width).CopyTo(rows[((Height - 1 - row) * Width)..]);
        return bitmap;
    }

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var bitmap = ToBitmap();
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }

    void Flip()
    {
        for (int low = 0, high = Height - 1; low < high; low++, high--)
        {
            var lower = Pixels.AsSpan(low * Width, Width);
            var upper = Pixels.AsSpan(high * Width, Width);
            for (var x = 0; x < Width; x++)
                (lower[x], upper[x]) = (upper[x], lower[x]);
        }
    }
}
