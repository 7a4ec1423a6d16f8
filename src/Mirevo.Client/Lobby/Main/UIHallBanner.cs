namespace Mirevo.Client.Lobby;

public class UIHallBanner : Component;
