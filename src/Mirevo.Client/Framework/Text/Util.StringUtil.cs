/*
 * Builds strings in one static StringBuilder that Format and Concat share. Each clears it through
 * InitCache before appending and returns a new string, so earlier results stay intact. Calls must
 * not overlap, because the second would clear the first one's text.
 */
using System.Text;

namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Formats and joins texts with a shared string builder.</summary>
    public static class StringUtil
    {
        static StringBuilder? _stringCache;

        public static void InitCache() => (_stringCache ??= new StringBuilder()).Clear();

        /// <summary>Without arguments, returns the format unchanged, including braces.</summary>
        public static string Format(string? format, params object?[]? args)
        {
            if (string.IsNullOrEmpty(format))
                return "";
            if (args is not { Length: > 0 })
                return format;
            InitCache();
            return _stringCache!.AppendFormat(format, args).ToString();
        }

        public static string Concat(params object?[]? args)
        {
            InitCache();
            // A null array gives an empty string, and null elements add nothing.
            foreach (var arg in args ?? [])
                _stringCache!.Append(arg);
            return _stringCache!.ToString();
        }
    }
}
