namespace Mirevo.Client.UI;

/// <summary>Which part of a symmetrical image is stored, and how to create the rest.</summary>
public enum ImageDivideType
{
    None,
    /// <summary>The left half, mirrored.</summary>
    HorizontalSymmetric,
    /// <summary>The top half, mirrored.</summary>
    VerticalSymmetric,
    /// <summary>The left half, rotated around the centre.</summary>
    HorizontalCentralSymmetric,
    /// <summary>The top half, rotated around the centre.</summary>
    VerticalCentralSymmetric,
    /// <summary>The top left quarter, mirrored in both directions.</summary>
    Quad,
}
