namespace Mirevo.Client.Framework;

/// <summary>Width of the visible part of a menu.</summary>
public enum eCommonMenuStretch
{
    /// <summary>As wide as its entries.</summary>
    autoSize,
    /// <summary>As its template has it; what does not fit is scrolled to.</summary>
    containerSize,
    /// <summary>As wide as its entries, up to a width that the window names.</summary>
    assignMaxSize,
}
