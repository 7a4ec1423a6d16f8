/*
 * Stores a resizable grid in one array, where cell (x, y) lies at x + y * width, and converts it
 * from and to T[,]. With width 3, cell (2, 1) is at index 5.
 */
namespace Mirevo.Client.Framework;

/// <summary>A grid in one flat array, row by row.</summary>
public class Array2D<T>
{
    int _width;
    int _height;
    T[] _innerArray = EmptyArray<T>.Get;

    public Array2D() { }

    public Array2D(int width, int height) => Initialize(width, height);

    public int Width => _width;

    public int Height => _height;

    public T[] InnerArray => _innerArray;

    /// <summary>
    /// Only the flat index is checked by the array: with width 3, (3, 0) reaches cell (0, 1). Check
    /// doubtful coordinates with IsValid first.
    /// </summary>
    public T this[int x, int y]
    {
        get => _innerArray[x + y * _width];
        set => _innerArray[x + y * _width] = value;
    }

    /// <summary>Drops what was there.</summary>
    public void Initialize(int width, int height)
    {
        (_width, _height) = (width, height);
        _innerArray = new T[width * height];
    }

    /// <summary>
    /// A negative number becomes a huge uint, so one comparison covers both ends.
    /// </summary>
    public bool IsValid(int x, int y) => (uint)x < (uint)_width && (uint)y < (uint)_height;

    /// <param name="source">Its first dimension is the width.</param>
    public static Array2D<T> Clone(T[,] source)
    {
        var grid = new Array2D<T>();
        grid.LocalClone(source);
        return grid;
    }

    public void LocalClone(T[,] source)
    {
        // Keeps the array if the size is unchanged; the loops then overwrite all cells.
        Resize(source.GetLength(0), source.GetLength(1));
        for (var y = 0; y < _height; y++)
            for (var x = 0; x < _width; x++)
                this[x, y] = source[x, y];
    }

    /// <summary>Keeps all cells that fit into the new size.</summary>
    public void Resize(int newWidth, int newHeight)
    {
        // Any other size replaces InnerArray, so references taken earlier no longer show the grid.
        if (newWidth == _width && newHeight == _height)
            return;
        var (old, oldWidth, rows) = (_innerArray, _width, Math.Min(_height, newHeight));
        Initialize(newWidth, newHeight);
        // Goes row by row because row starts move: from width 4 to 3, row 1 moves from index 4 to
        // 3.
        for (var y = 0; y < rows; y++)
            Array.Copy(old, y * oldWidth, _innerArray, y * newWidth, Math.Min(oldWidth, newWidth));
    }

    public void Clear() => Array.Clear(_innerArray);

    public T[,] ToArray()
    {
        var array = new T[_width, _height];
        for (var y = 0; y < _height; y++)
            for (var x = 0; x < _width; x++)
                array[x, y] = this[x, y];
        return array;
    }
}
