namespace Mirevo.Engine;

/// <summary>Parts of a picture that something touches: without a graphics card pixels are what costs time.</summary>
sealed class PictureTiles
{
    const int Side = 16;

    readonly QuadBatch quads = new();
    readonly DrawView flat = new();
    bool[] touched = [];
    int width, height, columns, rows;

    public bool IsEmpty => quads.Count == 0;

    /// <summary>The smallest rectangle with all of them, in pixels.</summary>
    public Rect Around { get; private set; }

    /// <summary>Forgets all of them.</summary>
    public void Begin(int width, int height)
    {
        (this.width, this.height) = (width, height);
        (columns, rows) = ((width + Side - 1) / Side, (height + Side - 1) / Side);
        if (touched.Length < columns * rows)
            touched = new bool[columns * rows]; // never smaller: cameras with pictures of several sizes take turns
        else
            touched.AsSpan(0, columns * rows).Clear();
    }

    /// <param name="pixels">From the lower left.</param>
    public void Touch(Rect pixels)
    {
        var (low, high) = (Math.Max(0, (int)pixels.Y / Side), Math.Min(rows - 1, (int)pixels.Top / Side));
        for (var row = low; row <= high; row++)
            Touch(row, pixels.X, pixels.Right);
    }

    /// <summary>A disc.</summary>
    public void Touch(Vector2 middle, float radius)
    {
        var (low, high) = (Math.Max(0, (int)(middle.Y - radius) / Side), Math.Min(rows - 1, (int)(middle.Y + radius) / Side));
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
        quads.Clear();
        var (low, high) = (new Vector2(width, height), Vector2.Zero);
        for (var row = 0; row < rows; row++)
        {
            var line = touched.AsSpan(row * columns, columns);
            for (var column = 0; column < columns; column++)
            {
                if (!line[column])
                    continue;
                var first = column;
                while (column < columns && line[column])
                    column++;
                low = Vector2.Min(low, new Vector2(first, row) * Side);
                high = Vector2.Max(high, new Vector2(column, row + 1) * Side);
                var (left, right) = (first * Side / (float)width, Math.Min(1, column * Side / (float)width));
                var (bottom, top) = (row * Side / (float)height, Math.Min(1, (row + 1) * Side / (float)height));
                var corners = quads.Add();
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
        flat.Begin(null, width, height, Matrix4x4.Identity, Lighting.None);
        quads.Draw(flat, material);
    }

    void Touch(int row, float from, float to)
    {
        var (left, right) = (Math.Max(0, (int)from / Side), Math.Min(columns - 1, (int)to / Side));
        if (left <= right)
            touched.AsSpan(row * columns + left, right - left + 1).Fill(true);
    }
}
