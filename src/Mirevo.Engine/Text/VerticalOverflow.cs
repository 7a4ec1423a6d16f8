namespace Mirevo.Engine;

/// <summary>What becomes of lines that do not fit into the height of a text.</summary>
public enum VerticalOverflow { Truncate, Overflow }
