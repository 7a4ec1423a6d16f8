namespace Mirevo.Engine;

/// <summary>
/// All sprites and glyphs on pages of one texture, so that a whole canvas is one draw call and every pixel needs one look-up.
/// </summary>
static class SpritePages
{
    /// <summary>Pixels along each edge of a page.</summary>
    public const int Side = 1024;

    const int MostPages = 250; // a page takes 4 MB

    /// <summary>Enough for the lobby and its windows. To add one later costs a pause, as all are copied.</summary>
    const int FirstPages = 7;

    /// <summary>Shelves of similar pictures are equally high, so that others fit when they are gone.</summary>
    const int HeightStep = 8;

    static readonly List<FreeRoom> _rows = [];
    static readonly List<Shelf> _shelves = [];
    static readonly List<TakenRoom> _takenRooms = [];

    static Texture? _texture;

    /// <summary>Pixels along each edge of the white spot that plain areas are drawn with.</summary>
    public const int WhiteSide = 4;

    /// <summary>The middle of the white spot.</summary>
    public static readonly Vector2 WhiteUv = new(WhiteSide / 2f / Side);

    public static readonly Ink WhiteInk = new(0);

    /// <summary>Has the white spot in its lower left corner; the rest belongs to glyphs.</summary>
    public static readonly PagePlace First = TakeRows(GlyphPage.Rows);

    /// <summary>The texture with everything added so far. Another one as soon as a page is added.</summary>
    public static Texture Texture => _texture ??= Grown(FirstPages);

    /// <summary>Room for a picture, which is written next. Where there is none, pictures give way that nobody sees.</summary>
    public static TakenRoom Take(int wide, int tall)
    {
        if (wide > Side || tall > Side)
            throw new ArgumentException($"{wide} x {tall} is too large for a page of {Side}.");
        if (!TryTake(wide, tall, out var taken) && !TryTakeFromUnseen(wide, tall, out taken))
        {
            MakeRoom(Texture.Pages + 1);
            TryTake(wide, tall, out taken);
        }
        var room = new TakenRoom(taken);
        _takenRooms.Add(room);
        return room;
    }

    /// <summary>Empty rows to be filled piece by piece.</summary>
    public static PagePlace TakeRows(int count)
    {
        if (TryTakeRows(count, out var taken))
            return taken;
        MakeRoom(Texture.Pages + 1);
        TryTakeRows(count, out taken);
        return taken;
    }

    public static void Release(TakenRoom room)
    {
        if (room.IsLost)
            return;
        room.IsLost = true;
        _takenRooms.Remove(room);
        var place = room.Place;
        var shelf = _shelves.Find(shelf => shelf.Page == place.Page && shelf.FirstRow == place.Y)!;
        shelf.Release(place.X);
        Texture.Forget(place, shelf.Height);
        if (!shelf.IsEmpty)
            return;
        _shelves.Remove(shelf);
        _rows[shelf.Page].Release(shelf.FirstRow);
    }

    /// <summary>The page goes first that nobody looked at for the longest time: single ones would leave gaps that are too small.</summary>
    static bool TryTakeFromUnseen(int wide, int tall, out PagePlace taken)
    {
        Surfaces.KeepRooms();
        var pages = _takenRooms.GroupBy(static room => room.Place.Page).OrderBy(static page => page.Max(static room => room.UsedIn));
        foreach (var page in pages.ToArray())
        {
            foreach (var room in page)
                if (room.UsedIn < Time.Frame - 1)
                    Release(room);
            if (TryTake(wide, tall, out taken))
                return true;
        }
        taken = default;
        return false;
    }

    static bool TryTake(int wide, int tall, out PagePlace taken)
    {
        if (TryTakeOnShelf(wide, tall, wasteful: false, out taken))
            return true;
        var height = Math.Min(Side, (tall + HeightStep - 1) / HeightStep * HeightStep);
        if (!TryTakeRows(height, out var first))
            return TryTakeOnShelf(wide, tall, wasteful: true, out taken);
        _shelves.Add(new Shelf(first.Page, first.Y, height));
        return _shelves[^1].TryTake(wide, tall, wasteful: true, out taken);
    }

    static bool TryTakeOnShelf(int wide, int tall, bool wasteful, out PagePlace taken)
    {
        foreach (var shelf in _shelves)
            if (shelf.TryTake(wide, tall, wasteful, out taken))
                return true;
        taken = default;
        return false;
    }

    static bool TryTakeRows(int count, out PagePlace taken)
    {
        for (var page = 0; page < Texture.Pages; page++)
        {
            if (page == _rows.Count)
                _rows.Add(new FreeRoom(Side));
            if (!_rows[page].TryTake(count, out var first))
                continue;
            taken = new PagePlace((byte)page, 0, first);
            return true;
        }
        taken = default;
        return false;
    }

    public static void MakeRoom(int pages)
    {
        if (pages <= Texture.Pages)
            return;
        if (pages > MostPages)
            throw new InvalidOperationException($"More than {MostPages} pages of sprites are open: close windows or unload atlases first.");
        _texture = Grown(pages);
    }

    static Texture Grown(int pages)
    {
        var grown = new Texture(Side, Side, pages) { Name = "sprite pages" };
        if (_texture == null)
            grown.Write(new Picture(WhiteSide, WhiteSide, [.. Enumerable.Repeat(ByteColor.White, WhiteSide * WhiteSide)]));
        else
        {
            grown.CopyPages(_texture);
            _texture.DestroyNow();
        }
        return grown;
    }
}
