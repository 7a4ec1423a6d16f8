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
            DebugLogger.LogError("ResUtility.ReadAssetText(channelName) is null");
            return false;
        }

        /// <summary>Returns the first forbidden word in the text. Doesn't ignore white space.</summary>
        public static string GetFirstBadWord(string? checkData) =>
            !string.IsNullOrEmpty(checkData) && CheckBadwordDict() ? _badDict!.FindFirst(checkData, word => Holds(checkData, word)) ?? "" : "";

        /// <summary>Ignores white space between letters.</summary>
        public static bool IsExistBadWords(string? checkData)
        {
            if (string.IsNullOrEmpty(checkData) || !CheckBadwordDict())
                return false;
            var stripped = WithoutBlanks(checkData);
            return _badDict!.Has(checkData) || _badDict.FindFirst(checkData, word => Holds(stripped, word)) != null;
        }

        /// <summary>Also ignores digits, symbols and letters of other scripts.</summary>
        public static bool IsExistBadWords_ex(string? checkData)
        {
            if (string.IsNullOrEmpty(checkData))
                return false;
            return IsExistBadWords(checkData)
                || IsExistBadWords(Util.Kept(checkData, static letter => letter is >= '\u4E00' and <= '\u9FA5'))
                || IsExistBadWords(Util.Kept(checkData, char.IsAsciiLetter));
        }

        /// <summary>Masks forbidden words. If there are any, also removes all white space.</summary>
        public static string ReplaceBadWord(string? oldStr, char repChr)
        {
            if (string.IsNullOrEmpty(oldStr) || !CheckBadwordDict())
                return oldStr ?? "";
            var stripped = WithoutBlanks(oldStr);
            var text = IsExistBadWords(stripped) ? stripped : oldStr;
            return Rewrite(text, (result, length) => result.Append(repChr, length));
        }

        /// <summary>Replaces the whole text if it contains a forbidden word.</summary>
        public static string ReplaceBadWord(string? oldStr) => IsExistBadWords(oldStr) ? Localization.GetText("Chat_Replace", true) : oldStr ?? "";

        public static string RemoveBadWord(string? oldStr) =>
            string.IsNullOrEmpty(oldStr) || !CheckBadwordDict() ? oldStr ?? "" : Rewrite(oldStr, static (_, _) => { });

        /// <param name="text">One word per line.</param>
        internal static void UseBadWords(string text) => _badDict = new WordList(text);
    }

    static string Rewrite(string text, Action<StringBuilder, int> onWord)
    {
        var result = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length;)
        {
            var length = _badDict!.LengthAt(text, i);
            if (length > 0)
                onWord(result, length);
            else
                result.Append(text[i]);
            i += Math.Max(1, length);
        }
        return result.ToString();
    }

    static bool Holds(string text, string word) => text.Contains(word, StringComparison.Ordinal);

    static string WithoutBlanks(string text) => Util.Kept(text, static letter => !char.IsWhiteSpace(letter));
}
