namespace Mirevo.Engine;

/// <summary>Which sides of triangles are drawn.</summary>
public enum Faces { Front, Back, Both }
