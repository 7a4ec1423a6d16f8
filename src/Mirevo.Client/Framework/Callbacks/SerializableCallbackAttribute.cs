namespace Mirevo.Client.Framework;

/// <summary>Marks a method that can be selected for stored calls.</summary>
public class SerializableCallbackAttribute : Attribute;
