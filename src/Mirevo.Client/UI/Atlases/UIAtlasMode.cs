/*
 * Kinds of atlas; an entry that sets no mode counts as Atlas.
 */
namespace Mirevo.Client.UI;

public enum UIAtlasMode { Atlas, Icons, FullBG }
