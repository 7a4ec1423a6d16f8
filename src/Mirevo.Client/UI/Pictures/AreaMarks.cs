/*
 * Marks where a player comes from, with a country flag or a province badge as the channel
 * configuration selects. SetAreaIdentifySprite looks up the row for the configured kind and either
 * sets the flag sprite directly or passes the province row to ShowBadge, which sets the plate and
 * has WriteBadge style the name on it. SetAreaidentifyObj makes the same lookup only to switch an
 * object on or off. No state is kept here between calls.
 */
namespace Mirevo.Client.UI;

/// <summary>Shows the flag of a player's country or the badge of the province, depending on the edition.</summary>
public static class AreaMarks
{
    const float BigBadge = 1.2f;

    /// <summary>
    /// Read again on each use; a missing channel configuration counts as None, which hides the
    /// marks.
    /// </summary>
    static CountryProvinceShowType AreaShown => GlobalConfig.Instance.GetChannelConfig()?.CntPvcShowType ?? CountryProvinceShowType.None;

    extension(Util)
    {
        /// <returns>Whether there is anything to show.</returns>
        public static bool SetAreaIdentifySprite(Image countryImage, string country, uint province,
            Util.ProvinceIconStyleType style = 0, float scale = 1)
        {
            // Activated before the sprite is set because the picture helper loads only while
            // enabled, and the sizing further down needs the loaded sprite.
            countryImage.Node.SetActive(AreaShown != CountryProvinceShowType.None);
            switch (AreaShown)
            {
                case CountryProvinceShowType.Province when CfgDataMgr.Instance.GetProvinceDataByID(province) is { } row:
                    return ShowBadge(countryImage, row, style, scale);
                case CountryProvinceShowType.Country when CfgDataMgr.Instance.GetCountryDataByCountry(country) is { } row:
                    countryImage.SetSpriteDynamic(row.CountryLog);
                    countryImage.Node.SetActive(countryImage.CheckSpriteDynamic());
                    // Squares the current rectangle: 60 by 40 becomes 60 by 60, and repeated calls
                    // leave it at that.
                    SetSizeDeltaSame(countryImage.RectNode);
                    return true;
                default:
                    countryImage.Node.SetActive(false);
                    return false;
            }
        }

        /// <summary>Shows an object if there is a badge for the player.</summary>
        public static bool SetAreaidentifyObj(Node obj, string country, uint province)
        {
            // Only the configuration row is checked here, not whether its sprite exists.
            var hasMark = AreaShown switch
            {
                CountryProvinceShowType.Province => CfgDataMgr.Instance.GetProvinceDataByID(province) != null,
                CountryProvinceShowType.Country => CfgDataMgr.Instance.GetCountryDataByCountry(country) != null,
                _ => false,
            };
            obj.SetActive(hasMark);
            return hasMark;
        }

        /// <summary>Makes a rectangle square, with the length of its longer side.</summary>
        public static void SetSizeDeltaSame(RectNode rect) => rect.SetSize(new Vector2(Math.Max(rect.Rect.Width, rect.Rect.Height)));

        /// <summary>Sprite and colour of a province's name plate depend on its part of the country.</summary>
        public static string GetProvincePlate(ProvinceData province) => province.Region != 0 ? "ui_xzsf_di1" : "ui_xzsf_di";

        /// <inheritdoc cref="GetProvincePlate"/>
        public static Color GetProvinceColor(ProvinceData province) => Utility.RGBToColor(province.Region != 0 ? 0x55A7D5u : 0xD37B4Au);
    }

    /// <summary>The badge is a plate with the province's name on it.</summary>
    static bool ShowBadge(Image image, ProvinceData row, Util.ProvinceIconStyleType style, float scale)
    {
        var isSmall = style == Util.ProvinceIconStyleType.small;
        // Small badges have their own pair of plates; the other styles share those of
        // GetProvincePlate.
        var sprite = !isSmall ? GetProvincePlate(row) : row.Region != 0 ? "ui_xzsf_di7" : "ui_xzsf_di6";
        if (style == Util.ProvinceIconStyleType.big)
            scale *= BigBadge;
        image.SetSpriteDynamic(sprite, isAutoSetNativeSize: true);
        image.Node.SetActive(image.CheckSpriteDynamic());
        // Needed although automatic sizing is on: setting the name the image already has returns
        // early and resizes nothing.
        image.SetNativeSize();
        // The big style multiplies the caller's scale, so 0.5 becomes 0.6.
        image.Node.LocalScale = new Vector3(scale, scale, 1);

        // An image without children shows just the plate, which counts as success.
        if (image.Node.ChildCount == 0)
            return true;
        if (image.Node.Child(0).Get<TextGraphic>() is not { } label)
            return false;
        WriteBadge(label, row, isSmall, scale);
        return true;
    }

    static void WriteBadge(TextGraphic label, ProvinceData row, bool isSmall, float scale)
    {
        label.Node.SetActive(true);
        label.Content = Localization.GetTextOrKey(row.Content);
        label.Color = GetProvinceColor(row);
        label.Get<Outline>().DestroyNow();
        // The label still inherits the scale of the badge above it.
        if (scale != 1)
            label.Node.LocalScale = Vector3.One;
        label.FontSize = isSmall ? 17 : 30;
        // Only the height is replaced; the horizontal position stays as it was.
        label.RectNode.AnchoredPosition = label.RectNode.AnchoredPosition with { Y = isSmall ? 4 : 6 };
        if (!isSmall)
            return;
        label.FontStyle = FontStyle.Bold;
        // Reusing an existing shadow keeps repeated calls from stacking several on one label.
        var shadow = label.Node.GetOrAdd<Shadow>();
        shadow.EffectColor = Color.Black.WithAlpha(.4f);
        shadow.EffectDistance = new Vector2(2, -2);
    }
}
