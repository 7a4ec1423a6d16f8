namespace Mirevo.Client.UI;

/// <summary>Implemented by classes that show atlas pictures. They must release each picture they load.</summary>
public interface IUIAtlasReference;
