namespace Mirevo.Client.Framework;

/// <summary>Alignment of a menu.</summary>
public enum eCommonMenuAlign { left, center, right }
