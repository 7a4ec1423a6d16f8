namespace Mirevo.Client.UI;

/// <summary>Direction of a swipe. Only <see cref="Left"/> and <see cref="Right"/> are reported so far.</summary>
public enum SliderDir { Up, Down, Left, Right }
