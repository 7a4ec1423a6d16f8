namespace Mirevo.Engine;

/// <summary>Places children side by side, from the left.</summary>
public sealed class RowLayout : LineLayout
{
    private protected override Axis Along => Axis.Horizontal;
}
