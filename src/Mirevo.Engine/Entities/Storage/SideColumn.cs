namespace Mirevo.Engine;

/// <summary>A column that can't live in plain memory.</summary>
abstract class SideColumn
{
    /// <summary>Takes the value along to another chunk or row.</summary>
    public abstract void Move(int row, SideColumn target, int targetRow);

    public abstract void Set(int row, object value);

    /// <summary>The value ends here.</summary>
    public abstract void Drop(int row);
}

class SideColumn<T>(int capacity) : SideColumn
{
    public readonly T?[] Items = new T?[capacity];

    public sealed override void Move(int row, SideColumn target, int targetRow)
    {
        ((SideColumn<T>)target).Items[targetRow] = Items[row];
        Items[row] = default;
    }

    public sealed override void Set(int row, object value) => Items[row] = (T)value;

    public override void Drop(int row) => Items[row] = default;
}

/// <summary>Lists of entities. They are made with the first element and used again after their entity.</summary>
sealed class BufferColumn<T>(int capacity) : SideColumn<List<T>>(capacity)
{
    [ThreadStatic] static Stack<List<T>>? _spares;

    public List<T> ListAt(int row) => Items[row] ??= _spares is { Count: > 0 } pool ? pool.Pop() : [];

    public override void Drop(int row)
    {
        if (Items[row] is not { } list)
            return;
        list.Clear();
        (_spares ??= new()).Push(list);
        Items[row] = null;
    }
}
