namespace Mirevo.Client.Economy;

/// <summary>The price of as many pieces as the player has chosen.</summary>
public class UIMallBoxBtn : UIMallBaseBtn;
