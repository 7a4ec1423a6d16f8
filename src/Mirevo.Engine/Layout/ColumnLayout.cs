namespace Mirevo.Engine;

/// <summary>Places children below each other, from the top.</summary>
public sealed class ColumnLayout : LineLayout
{
    private protected override Axis Along => Axis.Vertical;
}
