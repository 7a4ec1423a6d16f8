namespace Mirevo.Client.Framework;

/// <summary>Where a menu lies in its place.</summary>
public enum eCommonMenuAlign { left, center, right }
