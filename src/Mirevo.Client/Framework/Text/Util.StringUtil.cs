using System.Text;

namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Formats and joins texts with a shared string builder.</summary>
    public static class StringUtil
    {
        static StringBuilder? string_cache_;

        public static void InitCache() => (string_cache_ ??= new StringBuilder()).Clear();

        /// <summary>Without arguments, returns the format unchanged, including braces.</summary>
        public static string Format(string? format, params object?[]? args)
        {
            if (string.IsNullOrEmpty(format))
                return "";
            if (args is not { Length: > 0 })
                return format;
            InitCache();
            return string_cache_!.AppendFormat(format, args).ToString();
        }

        public static string Concat(params object?[]? args)
        {
            InitCache();
            foreach (var arg in args ?? [])
                string_cache_!.Append(arg);
            return string_cache_!.ToString();
        }
    }
}
