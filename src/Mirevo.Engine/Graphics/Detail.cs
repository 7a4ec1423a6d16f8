namespace Mirevo.Engine;

/// <summary>How finely something is modelled. See <see cref="Quality.Detail"/>.</summary>
public enum Detail { Light, Middle, High }
