using System.Globalization;

namespace Mirevo.Client.Config;

/// <summary>Forms of numbers and addresses that depend on the language.</summary>
public static class LanguageForms
{
    extension(Util)
    {
        public static string GetLangugeAbbreviation(LanguageType lan) => lan switch
        {
            LanguageType.Chinese or LanguageType.ChineseSimplified => "zh-Hans",
            LanguageType.ChineseTraditional => "zh-Hant",
            _ => Localization.CurrentLanguageSimple,
        };

        /// <param name="v">0.8 for 20 % off. Chinese texts show the remaining price in tenths, all others the discount.</param>
        public static string GetDiscountValue(float v, bool bAddPercent)
        {
            if (Localization.CurrentLanguageType is LanguageType.Chinese or LanguageType.ChineseSimplified
                or LanguageType.ChineseTraditional)
                return Written(v * 10);
            return Written((1 - v) * 100) + (bAddPercent ? "%" : "");

            static string Written(float value) => value.ToString(".#", CultureInfo.InvariantCulture);
        }

        /// <summary>Adds thousands separators and removes trailing zeros.</summary>
        public static string FormatExtForCurrency(double number, int dot)
        {
            var text = number.ToString("N" + dot, CultureInfo.InvariantCulture);
            return text.Contains('.') ? text.TrimEnd('0').TrimEnd('.') : text;
        }

        /// <summary>The address of a page or picture in the player's language: "p/banner_en.png".</summary>
        public static string ProcessLagUrl(string url)
        {
            var extension = Path.GetExtension(url);
            var language = "_" + Localization.CurrentLanguageSimple;
            return extension == "" ? url + language : url[..^extension.Length] + language + extension;
        }

        /// <summary>Reverses <see cref="ProcessLagUrl"/>.</summary>
        public static string DeleteLagUrl(string url)
        {
            var extension = Path.GetExtension(url);
            return Util.RemoveLastStr(url[..^extension.Length], "_" + Localization.CurrentLanguageSimple) + extension;
        }
    }
}
