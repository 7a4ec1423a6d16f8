using System.Text;

namespace Mirevo.Client.Config;

/// <summary>Checks texts for forbidden words before they are sent.</summary>
public static class WordFilter
{
    static WordList? _badDict;

    extension(Util)
    {
        /// <summary>Loads the list of forbidden words at the first call. Without a list, all words are allowed.</summary>
        /// <returns>False if this call tried to load the list and it is missing.</returns>
        public static bool CheckBadwordDict()
        {
            if (_badDict != null)
                return true;
            var channel = HostFacts.DownloadChannel;
            var text = channel == "" ? null : ResUtility.ReadAssetText($"Config/restxt/badword_{channel}.bin");
            if (string.IsNullOrEmpty(text))
                text = ResUtility.ReadAssetText("Config/restxt/badword.bin");
            UseBadWords(text ?? "");
            if (!string.IsNullOrEmpty(text))
                return true;
            Log.Error("The list of forbidden words is missing. Install the game again.");
            return false;
        }

        /// <summary>The first forbidden word in the text, as the list has it.</summary>
        public static string GetFirstBadWord(string? checkData) => First(checkData) ?? "";

        public static bool IsExistBadWords(string? checkData) => First(checkData) != null;

        /// <summary>Also ignores digits, symbols and letters of other scripts.</summary>
        public static bool IsExistBadWords_ex(string? checkData)
        {
            if (string.IsNullOrEmpty(checkData))
                return false;
            return IsExistBadWords(checkData)
                || IsExistBadWords(Util.Kept(checkData, static letter => letter is >= '\u4E00' and <= '\u9FA5'))
                || IsExistBadWords(Util.Kept(checkData, static letter => char.IsAsciiLetter(letter) || char.IsWhiteSpace(letter)));
        }

        /// <summary>Masks the letters of forbidden words.</summary>
        public static string ReplaceBadWord(string? oldStr, char repChr) =>
            Rewrite(oldStr, (result, word) =>
            {
                foreach (var letter in word)
                    result.Append(char.IsWhiteSpace(letter) ? letter : repChr);
            });

        /// <summary>Replaces the whole text if it contains a forbidden word.</summary>
        public static string ReplaceBadWord(string? oldStr) =>
            IsExistBadWords(oldStr) ? Localization.GetText("Chat_Replace", true) : oldStr ?? "";

        public static string RemoveBadWord(string? oldStr) => Rewrite(oldStr, static (_, _) => { });

        /// <param name="text">One word per line.</param>
        internal static void UseBadWords(string text) => _badDict = new WordList(text);
    }

    static string? First(string? text) => !string.IsNullOrEmpty(text) && Util.CheckBadwordDict() ? _badDict!.First(text)?.Word : null;

    static string Rewrite(string? text, Action<StringBuilder, string> onWord)
    {
        if (string.IsNullOrEmpty(text) || !Util.CheckBadwordDict())
            return text ?? "";
        var result = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length;)
        {
            if (_badDict!.At(text, i) is not { } found)
            {
                result.Append(text[i++]);
                continue;
            }
            onWord(result, text.Substring(i, found.Length));
            i += found.Length;
        }
        return result.ToString();
    }
}
