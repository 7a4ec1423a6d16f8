namespace Mirevo.Client.UI;

/// <summary>The number of copies that form the outline of a picture.</summary>
public enum OutlineLevel { Level4, Level8 }
