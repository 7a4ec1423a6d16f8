namespace Mirevo.Client.Framework;

/// <summary>Something that shows pictures of atlases. It gives back each one that it has loaded.</summary>
public interface IUIAtlasReference;
