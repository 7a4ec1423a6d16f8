namespace Mirevo.Client.Framework;

/// <summary>A row of a list that is filled while it is in sight.</summary>
public interface IScrollViewFillItem
{
    /// <summary>
    /// Called again and again with the same values, so it must be cheap. Null and −1 mean that the row has left the screen.
    /// </summary>
    void SetFillParam(object? p, int idx);
}
