namespace Mirevo.Client.UI;

/// <summary>Alignment of a menu.</summary>
public enum eCommonMenuAlign { left, center, right }
