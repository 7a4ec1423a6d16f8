/*
 * Turns real-money prices into display text in two separate ways. Of formats a table price given
 * in hundredths and adds the sign of its currency. Tidy splits a shop's text into sign and number
 * and rebuilds it only for signs in _rewritten, with Digits evening out the separators. Nothing is
 * kept between calls.
 */
using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>Prices in real money. Shops write some currencies in their own way; these are made alike.</summary>
public static class PriceText
{
    const string Dong = "₫";

    /// <summary>
    /// Tidy matches a code or the sign itself. Each entry of _rewritten must be found here, or
    /// Array.Find yields an empty tuple and the price loses its sign.
    /// </summary>
    static readonly (string[] Codes, string Sign, bool HasBlank)[] _currencies =
    [
        (["CNY"], "CN￥", true), (["USD", "US$"], "$", false), (["INR"], "₹", true), (["IDR"], "Rp", true),
        (["TWD"], "NT$", true), (["VND"], Dong, true), (["THB"], "฿", true), (["PHP"], "₱", true),
        (["MYR"], "RM", true), (["BRL"], "R$", true),
    ];

    /// <summary>Signs whose texts are written anew.</summary>
    static readonly string[] _rewritten = ["IDR", "R$", "฿", "Rp", Dong, "VND", "THB", "BRL"];

    /// <param name="price">In hundredths.</param>
    public static string Of(CURRENCYTYPE unit, uint price, bool withUnit)
    {
        var number = Util.FormatExtForCurrency(price / 100f, 2);
        // An unlisted unit gives an empty text, but only when the unit is asked for.
        return !withUnit ? number : unit switch
        {
            CURRENCYTYPE.CurrencyRmb => "￥ " + number,
            CURRENCYTYPE.CurrencyDollar => "$" + number,
            CURRENCYTYPE.CurrencyRupee => "₹ " + number,
            CURRENCYTYPE.CurrencyIndonesianRupiah => "Rp " + number,
            CURRENCYTYPE.CurrencyTaiwanDollar => "NT$ " + number,
            CURRENCYTYPE.CurrencyVietnameseDong => $"{number} {Dong}",
            CURRENCYTYPE.CurrencyThaiBaht => "฿ " + number,
            CURRENCYTYPE.CurrencyPhilippinePeso => "₱ " + number,
            CURRENCYTYPE.CurrencyRinggit => "RM " + number,
            CURRENCYTYPE.CurrencyBrazilBrl => "R$ " + number,
            CURRENCYTYPE.CurrencyIranTomans => "T" + number,
            _ => "",
        };
    }

    /// <param name="text">As a shop writes it.</param>
    public static string Tidy(string text)
    {
        // Whatever isn't a digit, dot or comma is joined into the sign: "Rp 15.000,00" gives "Rp"
        // and ends as "Rp 15,000", while "US$ 4.99" gives "US$" and is returned unchanged.
        var sign = string.Concat(text.Where(letter => !IsOfNumber(letter))).Trim();
        if (!_rewritten.Contains(sign))
            return text;
        var currency = Array.Find(_currencies, currency => currency.Codes.Contains(sign) || currency.Sign == sign);
        var digits = Digits(string.Concat(text.Where(IsOfNumber)), currency.Sign);
        if (digits == "")
        {
            Log.Error($"The shop's price can't be read and is shown as it is: {text}");
            return text;
        }
        var blank = currency.HasBlank ? " " : "";
        return currency.Sign == Dong ? digits + blank + currency.Sign : currency.Sign + blank + digits;
    }

    static bool IsOfNumber(char letter) => char.IsAsciiDigit(letter) || letter is '.' or ',';

    static string Digits(string number, string sign)
    {
        if (sign == "R$")
        {
            // Here decimals stay, after a comma: "4.9" becomes "4,90" and "5" becomes "5,00".
            number = number.Replace('.', ',');
            return !number.Contains(',') ? number + ",00" : number.IndexOf(',') == number.Length - 2 ? number + "0" : number;
        }
        if (number.EndsWith(".00", StringComparison.Ordinal) || number.EndsWith(",00", StringComparison.Ordinal))
            number = number[..^3];
        // Without a separator the number is formatted anew; if there were no digits, parsing fails
        // and the empty result makes Tidy return the shop's text.
        if (!number.Contains('.') && !number.Contains(','))
            number = double.TryParse(number, CultureInfo.InvariantCulture, out var value) ? Util.FormatExtForCurrency(value, 2) : "";
        // Remaining separators become dots for dong, so "55,000" ends as "55.000 ₫", and commas
        // for the others.
        return sign == Dong ? number.Replace(',', '.') : number.Replace('.', ',');
    }
}
