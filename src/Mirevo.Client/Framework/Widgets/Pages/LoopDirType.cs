namespace Mirevo.Client.Framework;

/// <summary>Where pages go that turn by themselves. The number is added to that of the page.</summary>
public enum LoopDirType { RightOrUp = -1, LeftOrDown = 1 }
