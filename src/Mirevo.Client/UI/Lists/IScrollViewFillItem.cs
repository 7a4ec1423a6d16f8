namespace Mirevo.Client.UI;

/// <summary>A reusable list row, filled while it is visible.</summary>
public interface IScrollViewFillItem
{
    /// <summary>
    /// Called often with the same values, so it must be fast. Null and −1 mean that the row is no longer visible.
    /// </summary>
    void SetFillParam(object? p, int idx);
}
