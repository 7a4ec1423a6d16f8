namespace Mirevo.BattleCore.Native;

/// <summary>One callback of an object: the client's function, and what it wants to get as first argument.</summary>
public readonly record struct NativeSlot(nint Function, nint Context);
