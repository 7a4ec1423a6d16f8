namespace Mirevo.Client.Framework;

/// <summary>Which part of a symmetric picture is stored, and how the rest is made from it.</summary>
public enum ImageDivideType
{
    None,
    /// <summary>The left half, mirrored.</summary>
    HorizontalSymmetric,
    /// <summary>The upper half, mirrored.</summary>
    VerticalSymmetric,
    /// <summary>The left half, turned round the middle.</summary>
    HorizontalCentralSymmetric,
    /// <summary>The upper half, turned round the middle.</summary>
    VerticalCentralSymmetric,
    /// <summary>The upper left quarter, mirrored both ways.</summary>
    Quad,
}
