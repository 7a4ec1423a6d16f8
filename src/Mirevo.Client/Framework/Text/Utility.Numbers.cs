using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Framework;

public static partial class Utility
{
    static readonly Dictionary<long, string> _lsDict = [];

    static readonly JsonSerializerOptions _plainLetters =
        new(JsonSerializerOptions.Default) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly int[] _romanNumber = [1000, 900, 500, 400, 100, 90, 50, 40, 10, 9, 5, 4, 1];
    static readonly string[] _romanFlags = ["M", "CM", "D", "CD", "C", "XC", "L", "XL", "X", "IX", "V", "IV", "I"];

    /// <summary>For numbers shown in every frame. Each number is only converted once.</summary>
    public static string ToCachedString(this long val)
    {
        ref var text = ref CollectionsMarshal.GetValueRefOrAddDefault(_lsDict, val, out _);
        return text ??= $"{val}";
    }

    /// <inheritdoc cref="ToCachedString(long)"/>
    public static string ToCachedString(this int val) => ((long)val).ToCachedString();

    /// <inheritdoc cref="ToCachedString(long)"/>
    public static string ToCachedString(this uint val) => ((long)val).ToCachedString();

    /// <summary>For the player's eyes: 1,234,567.</summary>
    public static string ToGroupedString(this long val) => val.ToString("#,0", CultureInfo.InvariantCulture);

    /// <summary>In megabytes, with two decimals.</summary>
    public static float GetFileMbSizeByByte(long size) => (float)Math.Round(size / 1_048_576d, 2, MidpointRounding.AwayFromZero);

    /// <summary>Returns the grade and the level within it. Each grade has 100 levels.</summary>
    public static (uint Grade, uint Level) GetDengJieLv(uint lv) => lv <= 100 ? (0, lv) : ((lv - 1) / 100, (lv - 1) % 100 + 1);

    public static string ToRoman(int num)
    {
        var text = new StringBuilder();
        for (var i = 0; i < _romanNumber.Length; i++)
            for (; num >= _romanNumber[i]; num -= _romanNumber[i])
                text.Append(_romanFlags[i]);
        return text.ToString();
    }

    /// <param name="datas">Alternating names and values.</param>
    public static string KeyValueToJson(params object[] datas)
    {
        var json = new JsonObject();
        for (var i = 0; i + 1 < datas.Length; i += 2)
            json[$"{datas[i]}"] = datas[i + 1] is int or long or uint or ulong or double or decimal or bool
                ? JsonValue.Create(datas[i + 1])
                : JsonValue.Create(datas[i + 1].ToString());
        return json.ToJsonString(_plainLetters);
    }

    /// <summary>Returns the first two parts of a text separated by "|". Integers are coloured.</summary>
    public static string GetChargeDes(string str)
    {
        var parts = str.Split('|');
        return parts.Length < 2 ? "" : Coloured(parts[0]) + Coloured(parts[1]);

        static string Coloured(string part) => part != "" && part.All(char.IsAsciiDigit) ? $"<color=#ffd883>{part}</color>" : part;
    }
}
