// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "./Till.sol";

/// Exchanges all assets that it has a price for, at a rate that the caller has been quoted.
contract QuotedSwap is Till {
    address private constant ETHER = 0xEeeeeEeeeEeEeeEeEeEeeEEEeeeeEeeeeeeeEEeE;
    uint256 private constant ONE = 10 ** 18;

    /// What 10^18 base units cost, in any one currency.
    mapping(address => uint256) private prices;

    constructor(address[] memory assets, uint256[] memory _prices) payable {
        for (uint256 i = 0; i < assets.length; i++) prices[assets[i]] = _prices[i];
    }

    /// How many base units are given for 10^18 of those that come.
    function getRate(address src, address dst, uint256)
        public
        view
        returns (uint256 expectedRate, uint256 slippageRate)
    {
        require(prices[src] > 0 && prices[dst] > 0, "The asset has no price");
        expectedRate = (prices[src] * ONE) / prices[dst];
        slippageRate = (expectedRate * 97) / 100;
    }

    function swap(
        address src,
        uint256 srcAmount,
        address dest,
        uint256 maxDestAmount,
        uint256 minConversionRate
    ) external payable {
        (uint256 rate, ) = getRate(src, dest, srcAmount);
        require(rate >= minConversionRate, "The rate has fallen");
        uint256 given = (srcAmount * rate) / ONE;
        take(toAsset(src), srcAmount);
        give(toAsset(dest), given < maxDestAmount ? given : maxDestAmount);
    }

    function toAsset(address named) private pure returns (address) {
        return named == ETHER ? address(0) : named;
    }
}
