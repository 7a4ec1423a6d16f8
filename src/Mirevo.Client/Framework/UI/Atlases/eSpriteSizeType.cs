namespace Mirevo.Client.Framework;

/// <summary>Which of the sizes a picture was drawn in.</summary>
public enum eSpriteSizeType { Null, Small, Medium, Big }
