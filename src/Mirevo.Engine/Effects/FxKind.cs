namespace Mirevo.Engine;

/// <summary>What a line of an effect makes.</summary>
public enum FxKind { Emit, Mesh, Beam, Trail, Light, Body, Shake, Shot, Use, Sound }
