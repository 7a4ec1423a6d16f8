namespace Mirevo.Client.Framework;

/// <summary>An item that knows its slot in an <see cref="IndexableLinkList{T}"/>.</summary>
public interface IIndexable
{
    /// <summary>-1 outside the list.</summary>
    int Index { get; set; }
}
