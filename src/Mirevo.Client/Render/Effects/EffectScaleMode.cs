namespace Mirevo.Client.Render;

/// <summary>What an effect is as large as.</summary>
public enum EffectScaleMode { Default, Model, Global }
