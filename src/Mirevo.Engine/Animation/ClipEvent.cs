namespace Mirevo.Engine;

/// <summary>
/// A call that a clip makes while it plays: to the method of this name in every component on the animator's node that has one.
/// </summary>
/// <param name="Argument">Given as text or number, as the method takes it.</param>
public readonly record struct ClipEvent(float Time, string Method, string Argument);
