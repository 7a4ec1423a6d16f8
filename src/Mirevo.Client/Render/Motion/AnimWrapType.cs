namespace Mirevo.Client.Render;

/// <summary>What comes after the last picture: the first, nothing, or the last one for ever.</summary>
public enum AnimWrapType { Loop, Once, Clamp }
