namespace Mirevo.Client.Tests.Economy;

public class PriceTextTests
{
    [Theory]
    [InlineData("Rp 15.000,00", "Rp 15,000")]
    [InlineData("R$ 5", "R$ 5,00")]
    [InlineData("R$ 4.9", "R$ 4,90")]
    [InlineData("THB 35.00", "฿ 35")]
    [InlineData("22.000 ₫", "22.000 ₫")]
    [InlineData("VND 22,000", "22.000 ₫")]
    [InlineData("US$ 4.99", "US$ 4.99")]
    [InlineData("free", "free")]
    public void PricesOfShopsAreMadeAlike(string told, string shown) => Assert.Equal(shown, PriceText.Tidy(told));
}
