/*
 * Declares an attribute without data, so only its presence tells anything.
 */
namespace Mirevo.Client.Framework;

public class CustomActiveAbilityAttribute : Attribute;
