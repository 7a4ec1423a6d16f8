/*
 * Kinds of atlas; UIAtlas.Mode starts as Atlas, the zero value.
 */
namespace Mirevo.Client.Framework;

public enum UIAtlasMode { Atlas, Icons, FullBG }
