namespace Mirevo.Client.Framework;

/// <summary>Implemented by classes that show atlas pictures. They must release each picture they load.</summary>
public interface IUIAtlasReference;
