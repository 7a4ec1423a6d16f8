namespace Mirevo.Client.UI;

/// <summary>The sizes in which a picture can be drawn.</summary>
public enum eSpriteSizeType { Null, Small, Medium, Big }
