namespace Mirevo.Engine;

/// <summary>What can happen to a control under a finger, the mouse or the focus.</summary>
public enum PointerKind { Enter, Exit, Down, Up, Click, PotentialDrag, BeginDrag, Drag, EndDrag, Drop, Wheel, Select, Deselect }
