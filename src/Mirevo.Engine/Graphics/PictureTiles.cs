namespace Mirevo.Engine;

/// <summary>Parts of a picture that something touches: without a graphics card pixels are what costs time.</summary>
sealed class PictureTiles
{
    const int Side = 16;

    readonly QuadBatch _quads = new();
    readonly DrawView _flat = new();
    bool[] _touched = [];
    int _width, _height, _columns, _rows;

    public bool IsEmpty => _quads.Count == 0;

    /// <summary>The smallest rectangle with all of them, in pixels.</summary>
    public Rect Around { get; private set; }

    /// <summary>Forgets all of them.</summary>
    public void Begin(int width, int height)
    {
        (_width, _height) = (width, height);
        (_columns, _rows) = ((width + Side - 1) / Side, (height + Side - 1) / Side);
        if (_touched.Length < _columns * _rows)
            _touched = new bool[_columns * _rows]; // never smaller: cameras with pictures of several sizes take turns
        else
            _touched.AsSpan(0, _columns * _rows).Clear();
    }

    /// <param name="pixels">From the lower left.</param>
    public void Touch(Rect pixels)
    {
        var (low, high) = (Math.Max(0, (int)pixels.Y / Side), Math.Min(_rows - 1, (int)pixels.Top / Side));
        for (var row = low; row <= high; row++)
            Touch(row, pixels.X, pixels.Right);
    }

    /// <summary>A disc.</summary>
    public void Touch(Vector2 middle, float radius)
    {
        var (low, high) = (Math.Max(0, (int)(middle.Y - radius) / Side), Math.Min(_rows - 1, (int)(middle.Y + radius) / Side));
        for (var row = low; row <= high; row++)
        {
            var aside = middle.Y - Math.Clamp(middle.Y, row * Side, (row + 1) * Side);
            var half = MathF.Sqrt(Math.Max(0, radius * radius - aside * aside));
            Touch(row, middle.X - half, middle.X + half);
        }
    }

    /// <summary>Nothing more is touched. Makes one quad for all neighbours in a row.</summary>
    public void End()
    {
        _quads.Clear();
        var (low, high) = (new Vector2(_width, _height), Vector2.Zero);
        for (var row = 0; row < _rows; row++)
        {
            var line = _touched.AsSpan(row * _columns, _columns);
            for (var column = 0; column < _columns; column++)
            {
                if (!line[column])
                    continue;
                var first = column;
                while (column < _columns && line[column])
                    column++;
                low = Vector2.Min(low, new Vector2(first, row) * Side);
                high = Vector2.Max(high, new Vector2(column, row + 1) * Side);
                var (left, right) = (first * Side / (float)_width, Math.Min(1, column * Side / (float)_width));
                var (bottom, top) = (row * Side / (float)_height, Math.Min(1, (row + 1) * Side / (float)_height));
                var corners = _quads.Add();
                corners[0] = At(left, bottom);
                corners[1] = At(left, top);
                corners[2] = At(right, top);
                corners[3] = At(right, bottom);
            }
        }

        Around = IsEmpty ? default : new Rect(low, high - low);

        static QuadVertex At(float x, float y) => new(new Vector3(2 * x - 1, 2 * y - 1, 1), new Vector2(x, y), ByteColor.White);
    }

    /// <summary>Draws all of them flat, into a picture of this or another size.</summary>
    public void Draw(Material material)
    {
        _flat.Begin(null, _width, _height, Matrix4x4.Identity, Lighting.None);
        _quads.Draw(_flat, material);
    }

    void Touch(int row, float from, float to)
    {
        var (left, right) = (Math.Max(0, (int)from / Side), Math.Min(_columns - 1, (int)to / Side));
        if (left <= right)
            _touched.AsSpan(row * _columns + left, right - left + 1).Fill(true);
    }
}
