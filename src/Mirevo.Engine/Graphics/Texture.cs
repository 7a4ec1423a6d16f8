using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>
/// A picture on the card, or a pile of pages of one size. Row 0 is the bottom row, colours are multiplied by their alpha.
/// </summary>
public unsafe class Texture : EngineObject
{
    readonly record struct Patch(Picture Picture, int X, int Y, int Page);

    /// <summary>Smaller ones than an eighth would mix neighbours on a page.</summary>
    internal const int Copies = 3;

    /// <summary>Where textures are made and filled: what programs have bound elsewhere stays.</summary>
    const TextureUnit WorkSlot = TextureUnit.Texture14;

    static Texture? _white, _missing;
    static uint _lastVersion;

    /// <summary>What was written before there was a card to write to.</summary>
    List<Patch>? _waiting;

    /// <summary>What is being decoded beside the game.</summary>
    Func<Picture>? _coming;

    /// <summary>Made beforehand. Without a graphics card they take a tenth of a second when they are needed.</summary>
    Picture[]? _copies;

    GL? _owner;
    uint _id;
    TextureFilter _filter = TextureFilter.Linear;
    TextureWrap _wrap;
    bool _copiesAreStale;

    /// <param name="pages">0 for a plain picture, more for a pile that one draw call can choose from.</param>
    public Texture(int width, int height, int pages = 0)
    {
        if (width < 1 || height < 1)
            throw new ArgumentException($"A texture can't be {width} x {height}.");
        (Width, Height, Pages) = (width, height, pages);
    }

    public Texture(Picture picture, string name = "") : this(picture.Width, picture.Height)
    {
        Name = name;
        Write(picture);
    }

    /// <param name="pictures">The whole, then <see cref="Copies"/> of it, each half as large as the one before.</param>
    internal Texture(Picture[] pictures, string name) : this(pictures[0], name) => (_copies, Filter) = (pictures, TextureFilter.Smooth);

    /// <summary>What a bundle has left behind is destroyed by nobody.</summary>
    ~Texture()
    {
        if (_id != 0)
            Gpu.FreeSoon(DestroyAtOnce);
    }

    public static Texture White => _white ??= new Texture(new Picture(1, 1, [ByteColor.White]), "white");

    /// <summary>Shown in place of pictures that can't be. Shared by all of them.</summary>
    internal static Texture Missing => _missing ??= new Texture(Picture.Placeholder(), "missing") { Filter = TextureFilter.Nearest };

    public int Width { get; }
    public int Height { get; }
    public int Pages { get; }

    /// <summary>Another number after each change of the picture; no two textures share one.</summary>
    internal uint Version { get; private set; } = ++_lastVersion;

    public TextureFilter Filter
    {
        get => _filter;
        set
        {
            if (_filter == value)
                return;
            _filter = value;
            _copiesAreStale = value == TextureFilter.Smooth;
            if (_id != 0)
                SetSampling();
        }
    }

    public TextureWrap Wrap
    {
        get => _wrap;
        set
        {
            if (_wrap == value)
                return;
            _wrap = value;
            if (_id != 0)
                SetSampling();
        }
    }

    /// <summary>From a picture file. A damaged one is logged and shows a placeholder.</summary>
    /// <param name="name">Where it came from, for the log.</param>
    public static Texture Load(byte[] file, string name)
    {
        try
        {
            return Open(file, name, TellDamage);
        }
        catch (InvalidDataException fault)
        {
            TellDamage(fault);
            return new Texture(Picture.Placeholder(), name) { Filter = TextureFilter.Nearest };
        }

        void TellDamage(InvalidDataException fault) => Log.Error($"{name}: {fault.Message}; a placeholder is shown.");
    }

    /// <summary>The same with the fault for the caller. The picture is decoded beside the game, which waits for it to draw it.</summary>
    /// <param name="tellDamage">For a fault that is found only then.</param>
    /// <exception cref="InvalidDataException">It is no picture.</exception>
    public static Texture Open(byte[] file, string name, Action<InvalidDataException> tellDamage)
    {
        if (Picture.SizeOf(file) is not var (width, height))
            return new Texture(Picture.Decode(file), name);
        var decoding = Task.Run(() => Picture.Decode(file));
        return new Texture(width, height)
        {
            Name = name,
            _coming = () =>
            {
                try { return decoding.GetAwaiter().GetResult(); }
                catch (InvalidDataException fault)
                {
                    tellDamage(fault);
                    return Picture.Placeholder().Resized(width, height);
                }
            },
        };
    }

    /// <summary>Replaces a part.</summary>
    public void Write(Picture picture, int x = 0, int y = 0, int page = 0)
    {
        if (x < 0 || y < 0 || x + picture.Width > Width || y + picture.Height > Height || page > Math.Max(0, Pages - 1))
            throw new ArgumentOutOfRangeException(nameof(picture),
                $"{picture.Width} x {picture.Height} at {x}, {y}, page {page} lies outside of {this}.");
        if (IsDestroyed)
            return;
        MarkChanged();
        if (_id == 0 && !(Pages > 0 && Gpu.IsOpen)) // piles are large, and shown anyway
        {
            (_waiting ??= []).Add(new Patch(picture, x, y, page));
            return;
        }
        if (_id == 0)
            Create();
        Send(new Patch(picture, x, y, page));
    }

    /// <summary>The same for pixels that are only lent.</summary>
    internal void Write(ReadOnlySpan<ByteColor> pixels, int width, int height, int x, int y, int page)
    {
        if (!Gpu.IsOpen)
        {
            Write(new Picture(width, height, pixels.ToArray()), x, y, page);
            return;
        }
        MarkChanged();
        Send(pixels, width, height, x, y, page);
    }

    internal void MarkChanged() => Version = ++_lastVersion;

    /// <summary>What waits for the card need not reach it.</summary>
    internal void Forget(PagePlace place, int rows) =>
        _waiting?.RemoveAll(patch => patch.Page == place.Page && patch.X == place.X && patch.Y >= place.Y && patch.Y < place.Y + rows);

    /// <summary>Copies a page back into memory. Slow: waits for everything that is being drawn.</summary>
    public Picture Read(int page = 0) => Read(page, 0, 0, Width, Height);

    /// <summary>Copies a part of a page.</summary>
    public Picture Read(int page, int x, int y, int width, int height)
    {
        if (_id != 0)
            return TextureReader.Read(this, page, x, y, width, height);
        TakeDecoded();
        var picture = new Picture(width, height);
        foreach (var patch in _waiting ?? [])
        {
            var (left, right) = (Math.Max(x, patch.X), Math.Min(x + width, patch.X + patch.Picture.Width));
            var (first, end) = (Math.Max(y, patch.Y), Math.Min(y + height, patch.Y + patch.Picture.Height));
            for (var row = first; row < end && left < right && patch.Page == page; row++)
                patch.Picture.Pixels.AsSpan((row - patch.Y) * patch.Picture.Width + left - patch.X, right - left)
                    .CopyTo(picture.Pixels.AsSpan((row - y) * width + left - x));
        }
        return picture;
    }

    public override string ToString() => $"{Name} ({GetType().Name} {Width} x {Height})";

    internal TextureTarget Kind => Pages > 0 ? TextureTarget.Texture2DArray : TextureTarget.Texture2D;

    internal bool HasMemory => _id != 0;

    internal uint Id
    {
        get
        {
            if (_id == 0)
                Create();
            return _id;
        }
    }

    internal void Bind(int slot)
    {
        var (gl, found) = (Gpu.Gl, Id);
        gl.ActiveTexture(TextureUnit.Texture0 + slot);
        gl.BindTexture(Kind, found);
        if (!_copiesAreStale)
            return;
        _copiesAreStale = false;
        gl.GenerateMipmap(Kind);
    }

    /// <summary>Where nothing that is drawn looks for it.</summary>
    internal void BindForWork()
    {
        Gpu.Gl.ActiveTexture(WorkSlot);
        Gpu.Gl.BindTexture(Kind, Id);
    }

    /// <summary>Takes over what stands on the pages of another one.</summary>
    internal void CopyPages(Texture from)
    {
        if (from._id != 0)
            TextureReader.Copy(from, this);
        else if (from._waiting != null)
            (_waiting ??= []).AddRange(from._waiting);
    }

    protected override void Free()
    {
        (_waiting, _coming, _copies) = (null, null, null);
        if (_id != 0 && Gpu.IsOpen && ReferenceEquals(_owner, Gpu.Gl))
            _owner.DeleteTexture(_id);
        (_id, _owner) = (0, null);
        GC.SuppressFinalize(this);
    }

    private protected virtual (InternalFormat Stored, PixelFormat Given, PixelType Type) Format
        => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte);

    void Create()
    {
        var gl = _owner = Gpu.Gl;
        _id = gl.GenTexture();
        BindForWork();
        var (stored, given, type) = Format;
        if (Pages > 0)
            gl.TexImage3D(Kind, 0, stored, (uint)Width, (uint)Height, (uint)Pages, 0, given, type, null);
        else
            gl.TexImage2D(Kind, 0, stored, (uint)Width, (uint)Height, 0, given, type, null);
        SetSampling();
        TakeDecoded();
        foreach (var patch in _waiting ?? [])
            Send(patch);
        _waiting = null;
        if (_copies != null)
            SendCopies();
    }

    void TakeDecoded()
    {
        if (_coming is not { } picture)
            return;
        _coming = null;
        (_waiting ??= []).Insert(0, new Patch(picture(), 0, 0, 0));
    }

    void SendCopies()
    {
        var (stored, given, type) = Format;
        for (var i = 1; i < _copies!.Length; i++)
            fixed (ByteColor* pixels = _copies[i].Pixels)
                Gpu.Gl.TexImage2D(Kind, i, stored, (uint)_copies[i].Width, (uint)_copies[i].Height, 0, given, type, pixels);
        (_copies, _copiesAreStale) = (null, false);
    }

    void Send(in Patch patch) =>
        Send(patch.Picture.Pixels, patch.Picture.Width, patch.Picture.Height, patch.X, patch.Y, patch.Page);

    void Send(ReadOnlySpan<ByteColor> given, int width, int height, int x, int y, int page)
    {
        var gl = Gpu.Gl;
        BindForWork();
        fixed (ByteColor* pixels = given)
        {
            if (Pages > 0)
                gl.TexSubImage3D(Kind, 0, x, y, page, (uint)width, (uint)height, 1, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            else
                gl.TexSubImage2D(Kind, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
        _copiesAreStale = _filter == TextureFilter.Smooth;
    }

    void SetSampling()
    {
        var gl = Gpu.Gl;
        BindForWork();
        var near = _filter == TextureFilter.Nearest ? GLEnum.Nearest : GLEnum.Linear;
        gl.TexParameter(Kind, TextureParameterName.TextureMagFilter, (int)near);
        gl.TexParameter(Kind, TextureParameterName.TextureMinFilter,
            (int)(_filter == TextureFilter.Smooth ? GLEnum.LinearMipmapLinear : near));
        gl.TexParameter(Kind, TextureParameterName.TextureMaxLevel, _filter == TextureFilter.Smooth ? Copies : 0);
        var edge = (int)(_wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(Kind, TextureParameterName.TextureWrapS, edge);
        gl.TexParameter(Kind, TextureParameterName.TextureWrapT, edge);
    }
}
