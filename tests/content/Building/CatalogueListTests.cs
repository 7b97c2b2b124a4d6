/*
 * Checks that CatalogueList reports whatever the list names but the bundles lack, at the line that
 * names it.
 */
using Tolvan.Content.Catalogue;

namespace Tolvan.Content.Tests;

public class CatalogueListTests
{
    [Fact]
    public void WhatWentMissingIsNamedWhereItIsListed()
    {
        // The comma that ends the fourth line carries data/map on to the fifth. There `+5` is the
        // step, so the range means 10005, 10010 and 10015.
        using var content = new ContentFixture().With(
            "catalogue.txt",
            "atlas/main",
            "atlas/sea",
            "bank: Master Bank, event",
            "data/map: map00006, map00009..00011,",
            "    map10005..10015 +5 # the challenges");
        // An empty array is a bundle that exists; a bundle not in here comes back as null and is
        // reported as absent altogether.
        var held = new Dictionary<string, string[]>
        {
            ["atlas/main"] = [],
            ["bank"] = ["Master Bank"],
            ["data/map"] = ["map00006", "map00010", "map10005", "map10015"],
        };
        var report = new Report();
        CatalogueList.Check(content.Folder, held.GetValueOrDefault, report);
        Assert.Equal(
        [
            "content/catalogue.txt:2: there is no atlas/sea",
            "content/catalogue.txt:3: missing: event",
            "content/catalogue.txt:4: missing: map00009, map00011",
            "content/catalogue.txt:5: missing: map10010",
        ], report.Errors);
    }
}
