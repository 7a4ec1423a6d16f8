namespace Mirevo.Client.UI;

/// <summary>Width of the visible part of a menu.</summary>
public enum eCommonMenuStretch
{
    /// <summary>As wide as its entries.</summary>
    autoSize,
    /// <summary>Keeps the width of its template. Scrolls if there are more entries.</summary>
    containerSize,
    /// <summary>As wide as its entries, up to a maximum set by the window.</summary>
    assignMaxSize,
}
