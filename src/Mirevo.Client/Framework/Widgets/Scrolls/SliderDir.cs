namespace Mirevo.Client.Framework;

/// <summary>Where a finger swipes. So far only <see cref="Left"/> and <see cref="Right"/> are told.</summary>
public enum SliderDir { Up, Down, Left, Right }
