namespace Mirevo.ContentBuilder;

/// <summary>One of the tones that a struck body rings with, relative to its lowest one.</summary>
public readonly record struct Overtone(double Ratio, double Strength, double Ring);
