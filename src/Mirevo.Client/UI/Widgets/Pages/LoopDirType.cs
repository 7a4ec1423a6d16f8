namespace Mirevo.Client.UI;

/// <summary>Direction of automatic page turns. The value is added to the page number.</summary>
public enum LoopDirType { RightOrUp = -1, LeftOrDown = 1 }
