namespace Mirevo.Client.Render;

/// <summary>A value that replaces one of a material.</summary>
public abstract class MpbItem
{
    public string Name = "";

    public abstract void Apply(PropertyBlock block);
}

/// <inheritdoc/>
public abstract class MpbItem<T> : MpbItem
{
    public T Value = default!;
}
