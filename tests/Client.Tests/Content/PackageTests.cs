/*
 * Compares the packages in code with the shipped tables: the description of each item must state
 * the range of grades, and each grade with a chance, bonus or not, needs somebody in each country.
 * Faults are collected, and the test fails when the game is disposed.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class PackageTests
{
    [Fact]
    public void Somebody_of_every_promised_grade_can_come_to_every_country()
    {
        using var shipped = new ShippedGame();
        foreach (var package in ItemPackag.All)
        {
            var likely = package.Grades(isBonus: false).Where(one => one.Chance > 0).Select(one => one.Grade).ToList();
            // Grades 3, 4 and 5 give " with 3 to 5 stars", grade 3 alone " with 3 stars". The
            // range relies on the order of Grades.
            var promise = likely is [var only] ? $" with {only} stars" : $" with {likely[0]} to {likely[^1]} stars";
            foreach (var item in package.Items)
            {
                shipped.Place = $"package {item}";
                if (shipped.Parser.GetKoreanName("Item", "ITEM_DESC", item)?.Contains(promise) != true)
                    shipped.Fault($"does not say{promise}");
                foreach (var (grade, _) in package.Grades(isBonus: false).Concat(package.Grades(isBonus: true)).Where(one => one.Chance > 0))
                {
                    for (var country = GameConstants.CONST_COUNTRY_YUI; country <= GameConstants.CONST_COUNTRY_Share; country++)
                    {
                        if (package.PeopleOf(shipped.Parser.Tables, grade, country) is ([], []))
                            shipped.Fault($"nobody with {grade} stars comes to country {country}");
                    }
                }
            }
        }
    }
}
