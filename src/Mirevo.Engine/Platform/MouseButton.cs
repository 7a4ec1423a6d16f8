namespace Mirevo.Engine;

public enum MouseButton { Left, Right, Middle }
