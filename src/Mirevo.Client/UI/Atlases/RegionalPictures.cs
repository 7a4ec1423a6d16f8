/*
 * Appends the channel's suffix to a sprite name if some atlas lists that picture, and otherwise
 * returns the plain name.
 */
namespace Mirevo.Client.UI;

public static class RegionalPictures
{
    extension(GlobalConfig config)
    {
        /// <summary>The region's version of a sprite.</summary>
        public string GetRegResImage(string name)
        {
            var suffix = config.GetChannelConfig().ResSuffix;
            return suffix != "" && UIAtlasManager.Instance.SearchAtlas(name + suffix) != null ? name + suffix : name;
        }
    }
}
